package org.quorvex.app

import android.app.NotificationManager
import com.exponea.ExponeaModule
import com.google.firebase.messaging.FirebaseMessagingService
import com.google.firebase.messaging.RemoteMessage

/** Hands everything to the marketing platform, which sends all our pushes. */
class PushService : FirebaseMessagingService() {
  override fun onMessageReceived(message: RemoteMessage) {
    val notifications = getSystemService(NotificationManager::class.java)
    ExponeaModule.handleRemoteMessage(applicationContext, message.data, notifications)
  }

  override fun onNewToken(token: String) {
    ExponeaModule.handleNewToken(applicationContext, token)
  }
}
