namespace GameContent;

/// <summary>
/// Chickens that chase a runner while he is seen from the front. When the camera is behind the runner, other birds ahead of him are shown
/// instead.
/// </summary>
internal sealed class ChasingChickens : Component
{
    /// <summary>
    /// Positions of the chickens relative to the hero's feet, in metres. The camera is in front of him on his right, so he hides none of
    /// them.
    /// </summary>
    private static readonly Vector3[] Places =
    [
        new(-2.4f, 0, -1.5f),
        new(0.35f, 0, -2.9f),
        new(-3.3f, 0, -3.6f),
        new(0.1f, 0, -5.4f),
        new(-3.1f, 0, -6.2f),
    ];

    /// <summary>Height of a running chicken's hop, in metres.</summary>
    private const float HopHeight = 0.75f;

    /// <summary>Speed of a running chicken's movements, in radians per second.</summary>
    private const float HopSpeed = 9;

    /// <summary>How far a running chicken leans to each side, in degrees.</summary>
    private const float Lean = 24;

    public SceneObject flock = null!;

    /// <summary>Height of the roof plus half the height of a chicken, in metres.</summary>
    public float ground;

    private JumpCloseup? _front;
    private Transform[] _chickens = [];

    public static void Put(SceneBuilder s, SceneObject scenery, float ground)
    {
        var chasers = s.Object("Chasers", scenery).Add<ChasingChickens>();
        chasers.ground = ground + Skittle.Chick.Height / 2;
        chasers.flock = s.Object("Flock", chasers.Object);
        for (var i = 0; i < Places.Length; i++)
            s.Put("Chicken", Skittle.Chick.Mesh(i), Skittle.Chick.Paint(), chasers.flock);
        chasers.flock.SetActive(false);
    }

    protected override void OnFirstFrame()
    {
        _front = CameraMove.Instance?.Get<JumpCloseup>();
        _chickens = flock.Transform.Children;
    }

    protected override void LateStep()
    {
        var hero = _front.OrNone() is { IsShown: true } && RagdollController.Ins is { isRunningStage: true } runner ? runner : null;
        if (flock.ActiveSelf != (hero != null))
            flock.SetActive(hero != null);
        if (hero == null)
            return;
        var from = hero.Transform.Position with { Y = ground };
        for (var i = 0; i < Places.Length; i++)
        {
            var step = (float)(Time.Now * HopSpeed % MathF.Tau) + i * 1.9f;
            var chicken = _chickens[i];
            chicken.Position = from + Places[i] + new Vector3(0, HopHeight * Math.Abs(MathF.Sin(step)), 0);
            chicken.Rotation = Maths.FromEuler(-12, 0, Lean * MathF.Cos(step));
        }
    }
}
