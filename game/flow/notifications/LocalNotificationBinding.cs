namespace Game;

/// <summary>Reminders while the game is closed.</summary>
public class LocalNotificationBinding : BehaviourSingleton<LocalNotificationBinding>
{
    public static void TryRegisterPush()
    {
    }
}
