/** The phone's placeholders, decoded: a browser would do that anew for each picture, and stop scrolling meanwhile. */
export const placeholders = {
  generic: {
    uri:
      'data:image/webp;base64,UklGRgABAABXRUJQVlA4TPQAAAAvB8ABAP/hSLZts3qxbbOd0WZmqTTVsr6NaSBo2zZxp2M+fTcCABDK2WbcjNVf6JX9' +
      'otGrbdt2zX/kP/a7FzLG/Z3xSU5Wvv6oWB9f3z1RcWikxQgchKfBw83GREbHTQCAmyc/h0GHlUOrLM5nNaNkMRp7OwL7Uc/qD9QpYxIgQRY7wItE' +
      'dbWRFlFK4DPzOc3azBwKcVlRlSwQQZvJvh4xm/smbg4UTvxEy+q0fFCQXo7N7+MBPwwYBABANJpt27aNiP4Hb/bvf7c2rdbXdxQ6wgXLPvkihDvV' +
      'mFkUACtJGWoEiBlpl7skynjDNkcCK8XrczYy',
  },
  white: { uri: 'data:image/gif;base64,R0lGODlhAQABAIAAAP///wAAACwAAAAAAQABAAACAkQBADs=' },
};
