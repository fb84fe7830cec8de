namespace GameContent;

/// <summary>
/// House fronts that fall over, away from the vehicle, when it breaks through them or lands in front of them. The vehicle ends up on top of
/// them, with the target visible above it.
/// </summary>
internal sealed class FallingFace : Face
{
    /// <summary>Distance from the vehicle's nose to the lower edge of the house front that the vehicle pushes, in metres.</summary>
    private const float PushDistance = 0.4f;

    /// <summary>A vehicle that lands less than this far in front of the house fronts also knocks them over, in metres.</summary>
    private const float ShockRange = 26;

    /// <summary>Time that a house front takes to fall over, in seconds.</summary>
    private const float FallTime = 0.36f;

    /// <summary>Time for which a fallen house front bounces off the ground, in seconds.</summary>
    private const float ReboundTime = 0.3f;

    /// <summary>House fronts beside the point of impact fall later, by this many seconds per metre of distance from it.</summary>
    private const float DelayPerMetre = 0.02f;

    /// <summary>Maximum angle by which a fallen house front bounces up again, in degrees.</summary>
    private const float ReboundAngle = 7;

    /// <summary>
    /// In slow motion, the house fronts slow down less than everything else, so that they have fallen when the vehicle arrives. Below this
    /// time scale, they slow down as much as everything else.
    /// </summary>
    private const float MinTimeScale = 0.05f;

    public Transform[] fronts = [];
    public ParticleSystem paper = null!;
    public ParticleSystem dust = null!;

    private Transform? _pushed;
    private Vector3? _impact;
    private float _time;

    /// <summary>Always `front`, because the house fronts fall away from the camera and never come closer to it.</summary>
    public override float FrontAt(float x) => front;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        foreach (var house in fronts)
            if (_pushed == null || Math.Abs(house.LocalPosition.X - nose.X) < Math.Abs(_pushed.LocalPosition.X - nose.X))
                _pushed = house;
        _pushed!.Child(0).Object.SetActive(false);
        paper.Transform.LocalPosition = nose + Vector3.UnitY;
        paper.Emit(150);
        _impact ??= nose;
    }

    public override void Press(Vector3 nose)
    {
        if (_pushed != null)
            _pushed.LocalPosition = _pushed.LocalPosition with { Z = Math.Max(_pushed.LocalPosition.Z, nose.Z + PushDistance) };
    }

    protected override void FrameStep()
    {
        if (
            _impact == null
            && NewCarCounterManager.Instance?.CarScript is { braking: true } vehicle
            && Transform.ToLocal(vehicle.Rigid.Position) is var at
            && at.Z > front - ShockRange
        )
            _impact = at;
        // Don't let the house fronts fall while an action camera films the hit. They would block its view.
        if (_impact is not { } impact || SlowMotionCamera.Instance is { ActiveCamera: not null })
            return;
        var isDown = _time > FallTime;
        _time += Time.Delta / MathF.Sqrt(Math.Max(Time.Scale, MinTimeScale));
        foreach (var house in fronts)
            house.LocalEuler = new Vector3(AngleAfter(_time - Math.Abs(house.LocalPosition.X - impact.X) * DelayPerMetre), 0, 0);
        if (!isDown && _time > FallTime)
            Land(impact);
    }

    private static float AngleAfter(float time)
    {
        if (time < FallTime)
            return 90 * MathF.Pow(Math.Max(time, 0) / FallTime, 2);
        var part = Math.Min((time - FallTime) / ReboundTime, 1);
        return 90 - ReboundAngle * 4 * part * (1 - part);
    }

    private void Land(Vector3 impact)
    {
        dust.Transform.LocalPosition = impact with { Y = 0, Z = Math.Max(impact.Z, front) + 3 };
        dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.wallCement);
    }
}
