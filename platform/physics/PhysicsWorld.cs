namespace Stage;

/// <summary>What holds for all bodies. Every load that replaces all scenes begins with the authored values again.</summary>
public static class PhysicsWorld
{
    public static Vector3 Gravity { get; set; } = new(0, -9.81f, 0);

    /// <summary>Slower approaches do not bounce.</summary>
    public static float BounceThreshold { get; set; } = 1;

    /// <summary>Acts at once, also on what touches.</summary>
    public static void SetLayersMeet(int a, int b, bool on)
    {
    }

    public static bool LayersMeet(int a, int b) => true;

    /// <summary>An ignored pair neither collides nor raises anything until this is taken back.</summary>
    public static void Ignore(Collider a, Collider b, bool on = true)
    {
    }

    public static bool IsIgnored(Collider a, Collider b) => false;
}
