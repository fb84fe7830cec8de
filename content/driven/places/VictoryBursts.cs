namespace GameContent;

/// <summary>Lets effects such as fireworks burst behind the winner after a hit on the target.</summary>
internal sealed class VictoryBursts : Component
{
    private const int Bursts = 5;

    /// <summary>
    /// The first pause between two bursts is this long, the second one twice as long, the third one three times, and so on. In seconds of
    /// game time, which runs slowly at first.
    /// </summary>
    private const float Interval = 0.09f;

    /// <summary>How long the bursts may go on, in seconds.</summary>
    private const float Duration = 2.2f;

    /// <summary>Distance of the bursts behind the vehicle, as seen from the camera, in metres.</summary>
    private const float BurstBehind = 7.5f;

    /// <summary>Distance of the bursts to each side of the vehicle, in metres.</summary>
    private const float BurstOffset = 3.4f;

    /// <summary>Height of the bursts above the vehicle, in metres.</summary>
    private const float BurstAbove = 2.4f;

    public ParticleSystem[] bursts = [];

    private float _time;
    private float _next;
    private int _count;

    /// <param name="burst">Creates the effect of one burst.</param>
    /// <param name="size">Scale of the effect.</param>
    public static void Put(SceneBuilder s, SceneObject target, Func<SceneObject, ParticleSystem> burst, float size = 1)
    {
        var hit = target.Get<SceneTarget>()!;
        var encore = target.Add<VictoryBursts>();
        encore.bursts = new ParticleSystem[Bursts];
        for (var i = 0; i < Bursts; i++)
            encore.bursts[i] = burst(s.Object("Encore", at: default, scale: new Vector3(size)));
        encore.Enabled = false;
        hit.OnHitEvent.Bind(encore, static e => e.Enabled = true);
    }

    protected override void LateStep()
    {
        _time += Time.Delta;
        if (_time > Duration)
            Enabled = false;
        if (_time < _next || _count == Bursts || WinnerFromFront() is not var (body, direction))
            return;
        var burst = bursts[_count];
        var side = _count % 2 * 2 - 1;
        burst.Transform.Position =
            body.Position
            + direction * BurstBehind
            + Vector3.Cross(Vector3.UnitY, direction) * (side * BurstOffset)
            + Vector3.UnitY * (BurstAbove + _count % 3);
        burst.Carried = body.Velocity with { Y = 0 };
        burst.Play();
        _next = _time + ++_count * Interval;
    }

    /// <summary>The winner and the direction in which the camera looks. Null unless the camera films him from the front.</summary>
    private static (Body, Vector3)? WinnerFromFront()
    {
        if (NewCarCounterManager.Instance?.CarScript is not { Rigid: { Kinematic: false } body } || Camera.Main is not { } camera)
            return null;
        var direction = Maths.Normalise((body.Position - camera.Transform.Position) with { Y = 0 });
        return direction.Z < 0 ? (body, direction) : null;
    }
}
