namespace GameContent;

/// <summary>A wave that is flat until a vehicle has left the ramp. It then rises below the vehicle and follows it sideways.</summary>
internal sealed class Swell : Component
{
    private const float FlatHeight = 0.05f;

    /// <summary>
    /// Minimum distance between the wave and the wheels, in metres. Without this distance, fast vehicles would touch the water, because
    /// they fly lower.
    /// </summary>
    private const float WheelClearance = 0.4f;

    /// <summary>
    /// The wave begins to rise when the vehicle is at Z coordinate `from`, and has its full height when the vehicle is at `to`.
    /// </summary>
    public float from;
    public float to;

    /// <summary>Height of the fully risen wave at each Z coordinate, up to where it breaks.</summary>
    public Curve height = Curve.Lines((0, 1));

    protected override void FrameStep()
    {
        var vehicle = RearWheelDrive.WorldPos;
        var part = Maths.Soften(Maths.Clamp01((vehicle.Z - from) / (to - from)));
        var max = Maths.Clamp((vehicle.Y - WheelClearance) / height.At(vehicle.Z), FlatHeight, 1);
        Transform.LocalScale = new Vector3(1, Maths.Lerp(FlatHeight, max, part), 1);
        Transform.LocalPosition = new Vector3(vehicle.X * part, 0, 0);
    }
}
