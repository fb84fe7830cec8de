namespace GameContent;

/// <summary>
/// A flying machine of a villain. It bursts on the fist of a hero who has it in his eye, and he shoots on; from everybody else it
/// jumps away.
/// </summary>
internal sealed class Drone : Component
{
    private const int Worth = 60;

    /// <summary>Of the circle to tap, in metres.</summary>
    public const float Radius = 3.7f;

    /// <summary>Metres before him in which it can be tapped.</summary>
    private const float Nearest = 4, Farthest = 50;

    /// <summary>From there on a hand points at it, beside what is to be seen.</summary>
    private const float Near = 32;

    /// <summary>Of the picture's width: the circle from afar.</summary>
    private const float Seen = 0.17f;

    /// <summary>Metres from the eye.</summary>
    private const float Passed = 13;

    private static readonly Color Coat = Color.Hex("A35CF5");

    // Metres before it and to each side, from where it jumps away, how high, and how fast.
    private const float Shy = 13;
    private const float Aside = 5;
    private const float Jump = 8;
    private const float Speed = 30;

    public SceneObject model = null!;

    /// <summary>Around the one to tap.</summary>
    public SceneObject aim = null!;

    private List<Drone> _all = [];

    /// <summary>What a fist finds here.</summary>
    public SceneObject blow = null!;

    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        var drone = s.Object("Drone", stop);
        var one = drone.Add<Drone>();
        var seen = PutModel(s, drone, default);
        // Where to tap.
        var aim = s.Put("Aim", s.Shared("mesh villain drone aim", static () =>
        {
            var mesh = new MeshBuilder { Variation = 0 };
            for (var i = 0; i < 24; i++)
                mesh.Beam(At(i, Radius), At(i + 1, Radius), 0.6f);
            for (var i = 0; i < 24; i += 6)
                mesh.Beam(At(i, 2.9f), At(i, 4.5f), 0.45f);
            return mesh.Build("villain drone aim");

            static Vector3 At(int i, float radius)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 24);
                return new Vector3(sin, cos, 0) * radius;
            }
        }), NightThings.Neon(Palette.Cyan), seen).WithoutShadow();
        var pass = AirThrow.Put(s, drone, new Vector3(6.4f, 6.4f, 3));
        pass.lift = 3;
        pass.push = 0;
        pass.least = 4;
        pass.strength = HeroWay.Strength;
        pass.rim = seen;
        pass.sound = ClipType.hitmetal;
        pass.AddRush(s, Palette.ConeOrange, 3);
        var gain = pass.Object.Add<CoinsTriggerAdd>();
        gain.pointsToAdd = new PointsRange(Worth, Worth);
        gain.showOnCollect =
        [
            FireLooks.Blast(s.Object("Blast", drone)).Object.Add<ParticlesEnabler>(),
            DebrisLooks.Debris(s.Object("Debris", drone), Coat, 26).Object.Add<ParticlesEnabler>(),
        ];
        one.model = seen;
        one.aim = aim;
        one.blow = pass.Object;
        one.blow.SetActive(false);
        // One that he flies past does not cover what comes next.
        seen.Add<ClearView>().near = Passed;
        var swing = drone.Add<Swaying>();
        swing.way = new Vector3(side * 2, 0.8f, 0);
        swing.period = 2.4f;
        swing.phase = Chance.Value;
    }

    public static SceneObject PutModel(SceneBuilder s, SceneObject parent, Vector3 at, float size = 1)
    {
        var model = s.Put("Model", s.Shared("mesh villain drone", Art), Paints.Gloss, parent, at, default, size);
        var rotors = s.Put("Rotors", s.Shared("mesh villain drone rotors", Rotors), Paints.Matte, model, new Vector3(0, 1.5f, 0));
        var turn = rotors.Add<RotateConstant>();
        turn.axis1 = Vector3.UnitY;
        turn.angleSpeed = 14;
        return model;
    }

    /// <summary>The hero has it in his eye.</summary>
    public void Mark()
    {
        blow.SetActive(true);
        TapHint.Learn();
    }

    /// <summary>The next one within reach, unless he has it in his eye already.</summary>
    public bool IsToTap => !blow.ActiveSelf && IsWithinReach && IsNext();

    /// <summary>A hand points at it.</summary>
    public bool IsPointedAt { get; private set; }

    /// <summary>He is on his way to it, or a finger can still meet it.</summary>
    private bool IsWithinReach =>
        RagdollController.Ins is { IsSteered: true } hero
        && Transform.Position.Z - hero.position.Z is > Nearest and < Farthest
        && (blow.ActiveSelf || TapHint.IsClear(Transform.Position));

    protected override void OnFirstFrame() => _all = Above<FlightWay>()!.AllBelow<Drone>();

    private bool IsNext()
    {
        foreach (var other in _all)
            if (other.IsWithinReach && other.Transform.Position.Z < Transform.Position.Z)
                return false;
        return true;
    }

    protected override void FrameStep()
    {
        var isToTap = IsToTap;
        aim.SetActive(isToTap);
        IsPointedAt = false;
        if (RagdollController.Ins is not { IsSteered: true } hero)
            return;
        var way = Transform.Position - hero.position;
        if (isToTap)
        {
            var scale = TapHint.ScaleAt(Transform.Position, 2 * Radius, Seen);
            aim.Transform.LocalScale = new Vector3(scale);
            // What would cover the hero is hidden, and no hand points at nothing.
            IsPointedAt = way.Z < Near && aim.Get<MeshRenderer>() is { Enabled: true };
            if (IsPointedAt)
                TapHint.OfferAt(Transform.Position + new Vector3(0.7f, -0.7f, 0) * (Radius * scale));
        }
        var isShy = !blow.ActiveSelf && way.Z is > 0 and < Shy && Math.Abs(way.X) < Aside;
        model.Transform.LocalPosition = new Vector3(
            0,
            Maths.MoveTowards(model.Transform.LocalPosition.Y, isShy ? Jump : 0, Speed * Time.Delta),
            0
        );
    }

    /// <summary>It looks at who comes.</summary>
    private static Mesh Art()
    {
        var mesh = new MeshBuilder(942) { Variation = 0.02f };
        mesh.Paint(Coat).Blob(default, new Vector3(1.7f, 1.45f, 1.5f), 0, 2);
        mesh.Paint(Palette.Dark).Rod(new(-2.6f, 0.2f, 0), new(2.6f, 0.2f, 0), 0.3f, 8);
        mesh.Paint(Palette.White).Blob(new(0, 0.2f, -1.15f), new Vector3(0.85f, 0.85f, 0.5f), 0, 2);
        mesh.Paint(Palette.RailRed).Blob(new(0, 0.2f, -1.6f), new Vector3(0.4f, 0.4f, 0.2f), 0);
        mesh.Paint(Palette.Dark)
            .Beam(new(-0.95f, 1.25f, -1.2f), new(-0.1f, 0.85f, -1.55f), 0.3f)
            .Beam(new(0.95f, 1.25f, -1.2f), new(0.1f, 0.85f, -1.55f), 0.3f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Yellow)
                .Blob(new(side * 2.6f, 0.2f, 0), 0.65f, 0)
                .Paint(Palette.Dark)
                .Rod(new(side * 2.6f, 0.2f, -0.4f), new(side * 2.6f, 0.2f, -1.2f), 0.22f, 8);
        mesh.Paint(Palette.Steel).Rod(new(0, 1.3f, 0), new(0, 1.6f, 0), 0.14f);
        return mesh.Build("villain drone");
    }

    private static Mesh Rotors()
    {
        var mesh = new MeshBuilder { Variation = 0 };
        foreach (var turn in (ReadOnlySpan<int>)[0, 90])
            mesh.Push().Turn(0, turn, 0).Paint(Palette.Steel).Box(default, new(4.4f, 0.08f, 0.4f)).Pop();
        return mesh.Build("villain drone rotors");
    }
}
