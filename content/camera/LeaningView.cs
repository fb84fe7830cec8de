namespace GameContent;

/// <summary>A camera view that tilts up and down with the followed object as it climbs and falls, as a passenger would see it.</summary>
internal abstract class LeaningView : EditionView
{
    /// <summary>How fast the camera's tilt adapts to the followed object's climb or fall, per second.</summary>
    private const float CatchUpRate = 5;

    private float _pitch;

    /// <summary>How steeply the followed object climbs, as the sine of the angle.</summary>
    protected virtual float SlopeOf(Transform followed) => followed.Forward.Y;

    protected Quaternion Lean => Quaternion.CreateFromAxisAngle(Vector3.UnitX, -_pitch);

    protected override void FrameStep()
    {
        if (rig.target.OrNone() is { } followed)
            _pitch = Maths.Lerp(_pitch, MathF.Asin(Maths.Clamp(SlopeOf(followed), -1, 1)), CatchUpRate * Time.Delta);
    }
}
