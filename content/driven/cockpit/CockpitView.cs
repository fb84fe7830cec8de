namespace GameContent;

/// <summary>On a vehicle that the player sits in: until it hits something, the run is seen from there.</summary>
internal sealed class CockpitView : Component
{
    /// <summary>
    /// From the vehicle's middle, above the end of the bonnet: that would cover a fifth of the picture, and its gloss is dear.
    /// </summary>
    public static readonly Vector3 Eye = new(0, 1.56f, 1.4f);

    public const float View = 60;
}
