namespace GameContent;

/// <summary>
/// Fronts that fall over, away from whoever comes down before them or through them: he lands on their backs, and the target
/// stands above him.
/// </summary>
internal sealed class FallingFace : Face
{
    /// <summary>Metres before a vehicle's nose at which the foot of the front is that it takes along.</summary>
    private const float Pushed = 0.4f;

    /// <summary>Metres before them from which the blow of a vehicle that comes down still throws them over.</summary>
    private const float Blown = 26;

    // Seconds of the fall and of the rebound, and the seconds by which each metre to the side is later.
    private const float Fall = 0.36f;
    private const float Back = 0.3f;
    private const float Later = 0.02f;

    /// <summary>Degrees.</summary>
    private const float Rebound = 7;

    /// <summary>Of the speed of time: in the slow picture of a blow they do not take longer than the vehicle.</summary>
    private const float Slowest = 0.05f;

    public Transform[] fronts = [];
    public ParticleSystem paper = null!;
    public ParticleSystem dust = null!;

    private Transform? _hit;
    private Vector3? _from;
    private float _time;

    /// <summary>It falls away from the eye.</summary>
    public override float FrontAt(float x) => front;

    public override void Meet(Vector3 nose, float speed, float stop)
    {
        foreach (var one in fronts)
            if (_hit == null || Math.Abs(one.LocalPosition.X - nose.X) < Math.Abs(_hit.LocalPosition.X - nose.X))
                _hit = one;
        _hit!.Child(0).Object.SetActive(false);
        paper.Transform.LocalPosition = nose + Vector3.UnitY;
        paper.Emit(150);
        _from ??= nose;
    }

    public override void Press(Vector3 nose)
    {
        if (_hit != null)
            _hit.LocalPosition = _hit.LocalPosition with { Z = Math.Max(_hit.LocalPosition.Z, nose.Z + Pushed) };
    }

    protected override void FrameStep()
    {
        if (
            _from == null
            && NewCarCounterManager.Instance?.CarScript is { braking: true } vehicle
            && Transform.ToLocal(vehicle.Rigid.Position) is var at
            && at.Z > front - Blown
        )
            _from = at;
        // A recorder stands where they would fall through the picture.
        if (_from is not { } blow || SlowMotionCamera.Instance is { Eye: not null })
            return;
        var isDown = _time > Fall;
        _time += Time.Delta / MathF.Sqrt(Math.Max(Time.Scale, Slowest));
        foreach (var one in fronts)
            one.LocalEuler = new Vector3(AngleAfter(_time - Math.Abs(one.LocalPosition.X - blow.X) * Later), 0, 0);
        if (!isDown && _time > Fall)
            Land(blow);
    }

    private static float AngleAfter(float time)
    {
        if (time < Fall)
            return 90 * MathF.Pow(Math.Max(time, 0) / Fall, 2);
        var part = Math.Min((time - Fall) / Back, 1);
        return 90 - Rebound * 4 * part * (1 - part);
    }

    private void Land(Vector3 blow)
    {
        dust.Transform.LocalPosition = blow with { Y = 0, Z = Math.Max(blow.Z, front) + 3 };
        dust.Play();
        SfxManager.Instance?.PlaySound(ClipType.wallCement);
    }
}
