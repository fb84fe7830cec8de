namespace GameContent;

/// <summary>On a vehicle that the player sits in: until it hits something, the run is seen from there.</summary>
internal sealed class CockpitView : Component
{
    /// <summary>From the vehicle's middle, above the bonnet.</summary>
    public static readonly Vector3 Eye = new(0, 1.6f, 0.66f);

    public const float View = 70;
}
