namespace GameContent;

/// <summary>Chickens that run after whoever is seen from the front. From behind he has others before him.</summary>
internal sealed class Chasers : Component
{
    /// <summary>Metres from his feet. The eye is ahead of him on his right: none of them is hidden behind him.</summary>
    private static readonly Vector3[] Places =
    [
        new(-2.4f, 0, -1.5f),
        new(0.35f, 0, -2.9f),
        new(-3.3f, 0, -3.6f),
        new(0.1f, 0, -5.4f),
        new(-3.1f, 0, -6.2f),
    ];

    // Metres, radians a second, and degrees to each side.
    private const float High = 0.75f, Pace = 9, Lean = 24;

    public SceneObject flock = null!;

    /// <summary>Of what they run on.</summary>
    public float ground;

    private LeapFront? _front;
    private Transform[] _chickens = [];

    public static void Put(SceneBuilder s, SceneObject scenery, float ground)
    {
        var chasers = s.Object("Chasers", scenery).Add<Chasers>();
        chasers.ground = ground + Skittle.Chick.Height / 2;
        chasers.flock = s.Object("Flock", chasers.Object);
        for (var i = 0; i < Places.Length; i++)
            s.Put("Chicken", Skittle.Chick.Mesh(i), Skittle.Chick.Paint(), chasers.flock);
        chasers.flock.SetActive(false);
    }

    protected override void OnFirstFrame() => (_front, _chickens) = (CameraMove.Instance?.Get<LeapFront>(), flock.Transform.Children);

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
            var step = (float)(Time.Now * Pace % MathF.Tau) + i * 1.9f;
            var chicken = _chickens[i];
            chicken.Position = from + Places[i] + new Vector3(0, High * Math.Abs(MathF.Sin(step)), 0);
            chicken.Rotation = Maths.FromEuler(-12, 0, Lean * MathF.Cos(step));
        }
    }
}
