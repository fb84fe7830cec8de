namespace Game;

/// <summary>Passes contacts on to the level.</summary>
public class RigidEventSender : Component
{
    public static bool AllowSendEvents { get; set; } = true;
}
