namespace GameContent;

/// <summary>Marks a vehicle that is driven from the driver's seat: the camera stays at the seat until the vehicle hits something.</summary>
internal sealed class CockpitView : Component
{
    /// <summary>
    /// The camera's place, in metres from the vehicle's middle. It is ahead of the driver's real head. Otherwise, the bonnet would cover a
    /// fifth of the screen and take much time to draw.
    /// </summary>
    public static readonly Vector3 HeadPosition = new(0, 1.56f, 1.4f);

    /// <summary>Field of view from the driver's seat, in degrees.</summary>
    public const float View = 60;
}
