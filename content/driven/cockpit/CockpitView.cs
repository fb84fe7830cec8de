namespace GameContent;

/// <summary>Marks a vehicle that is driven from the driver's seat: the camera stays there until it hits something.</summary>
internal sealed class CockpitView : Component
{
    /// <summary>
    /// The camera's place from the vehicle's middle, in metres. It is above the end of the bonnet, which would otherwise cover a fifth of
    /// the screen and is expensive to draw.
    /// </summary>
    public static readonly Vector3 HeadPosition = new(0, 1.56f, 1.4f);

    /// <summary>Field of view, in degrees.</summary>
    public const float View = 60;
}
