namespace GameContent;

/// <summary>Lies flat on the water until a vehicle has left the ramp, and swells up below it then.</summary>
internal sealed class Swell : Component
{
    private const float Flat = 0.05f;

    /// <summary>Where the vehicle is when it begins, and when it has its full height.</summary>
    public float from, to;

    protected override void FrameStep()
    {
        var part = Maths.Clamp01((RearWheelDrive.WorldPos.Z - from) / (to - from));
        Transform.LocalScale = new Vector3(1, Maths.Lerp(Flat, 1, Maths.Soften(part)), 1);
    }
}
