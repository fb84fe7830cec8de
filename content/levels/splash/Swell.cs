namespace GameContent;

/// <summary>Lies flat on the water until a vehicle has left the ramp, and swells up below it then, wherever it is steered.</summary>
internal sealed class Swell : Component
{
    private const float Flat = 0.05f;

    /// <summary>Metres below the wheels: whoever is too fast to be lifted as high as others rides on it, too, and not in it.</summary>
    private const float Clear = 0.4f;

    /// <summary>Where the vehicle is when it begins, and when it has its full height.</summary>
    public float from, to;

    /// <summary>Its full height along the way, until it breaks.</summary>
    public Curve height = Curve.Lines((0, 1));

    protected override void FrameStep()
    {
        var vehicle = RearWheelDrive.WorldPos;
        var part = Maths.Soften(Maths.Clamp01((vehicle.Z - from) / (to - from)));
        var most = Maths.Clamp((vehicle.Y - Clear) / height.At(vehicle.Z), Flat, 1);
        Transform.LocalScale = new Vector3(1, Maths.Lerp(Flat, most, part), 1);
        Transform.LocalPosition = new Vector3(vehicle.X * part, 0, 0);
    }
}
