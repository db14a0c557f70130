/** Each catch sends the bean to another place. */
const bean = document.getElementById('bean');
let caught = 0;

function jump() {
  bean.style.left = `${Math.random() * 80}%`;
  bean.style.top = `${Math.random() * 80}%`;
}

bean.onclick = () => {
  caught += 1;
  document.getElementById('caught').textContent = caught;
  if (caught < 10) return jump();
  document.getElementById('board').hidden = true;
  document.getElementById('prizes').hidden = false;
};

jump();
