namespace GameContent;

/// <summary>Turns the eye a little aside where an edge of the picture would cut the vehicle, or to have it in the middle.</summary>
internal sealed class WholeVehicle
{
    /// <summary>Between the vehicle and the edge, as a share of the picture's width.</summary>
    private const float Margin = 0.075f;

    /// <summary>Of a turn, each second in real time.</summary>
    private const float Rate = 9;

    /// <summary>The same in a crash, which is over soon.</summary>
    private const float CrashRate = 18;

    /// <summary>Where its middle is then, as a share of the picture's width: what it has missed is beside it, on the right.</summary>
    private const float Left = 0.42f;

    /// <summary>Between either of them and the edge, where there is no more room for both.</summary>
    private const float Narrow = 0.03f;

    // Where the middle of what it has missed would be, as a share of the picture's width: from there on it does not give way to that,
    // and up to there all that it can.
    private const float Beyond = 1.2f;
    private const float Beside = 1;

    private float _centred;

    /// <summary>Degrees to the right, as it stands now.</summary>
    public float Now { get; private set; }

    /// <param name="camera">As it stands without a turn.</param>
    /// <param name="vehicle">None: the eye turns back.</param>
    /// <param name="outline">Of the vehicle, from its origin.</param>
    /// <param name="isCut">Nobody sees the eye turn.</param>
    /// <param name="isCentred">It keeps its place, however long it is from there.</param>
    /// <returns>Degrees to the right.</returns>
    public float Turn(Camera camera, Transform? vehicle, Bounds outline, bool isCut, bool isCentred)
    {
        // The eye sets out softly.
        _centred = Maths.Lerp(_centred, isCentred ? 1 : 0, Rate * Time.RealDelta);
        var wanted = vehicle == null ? 0 : Missing(camera, vehicle, outline);
        // Back it is in no hurry, and the vehicle would jerk in the picture.
        var rate = vehicle == null ? Rate : Maths.Lerp(Rate, CrashRate, _centred);
        return Now = isCut ? wanted : Maths.Lerp(Now, wanted, rate * Time.RealDelta);
    }

    private float Missing(Camera camera, Transform vehicle, Bounds outline)
    {
        var wide = camera.HalfHeight() * camera.Aspect;
        var (low, high) = VehicleOutline.InPicture(camera, vehicle, outline);
        // What is too wide for the picture stands in its middle.
        var whole = Math.Min(Angle(low.X) - Angle(Margin), 0) + Math.Max(Angle(high.X) - Angle(1 - Margin), 0);
        var place = Maths.Clamp((high.X - low.X) / 2 + Margin, Left, 0.5f);
        var centred = (Angle(low.X) + Angle(high.X)) / 2 - Angle(place);
        if (_centred > 0 && TargetOutline.InPicture(camera) is { } target)
        {
            var edge = MathF.Atan((2 * target.Middle.X - 1) * wide + target.Radius) * Maths.ToDegrees;
            var room = Math.Min(edge - Angle(1 - Narrow), Angle(low.X) - Angle(Narrow));
            centred += Math.Max(room - centred, 0) * Maths.InverseLerp(Beyond, Beside, target.Middle.X);
        }
        return Maths.Lerp(whole, centred, _centred);

        float Angle(float x) => MathF.Atan((2 * x - 1) * wide) * Maths.ToDegrees;
    }
}
