namespace GameContent;

/// <summary>
/// A giant shirt on a line between two balloons: a driver who flies into it is slung on, and wears it from then on. The first
/// hangs straight ahead, so that everybody sees what it does; the others wait on one side of the way and then on the other.
/// </summary>
internal sealed class HungShirt : Component
{
    // Metres: from the ramp's end to the first, from each to the next where the target is so far, and from the last to the target.
    private const float From = 38;
    private const float Pitch = 27;
    private const float Usual = 147;
    private const float End = 40;

    private const float Aside = 6.3f;

    private const int Coins = 3;
    private const float CoinPitch = 5;

    /// <summary>Of a coin for cars: a driver is smaller, and the eye near him.</summary>
    private const float CoinSize = 0.55f;

    // Metres from its middle to the balloons, and above and below it where one still flies into it.
    private const float Half = 3.6f;
    private const float Reach = 4;

    // Metres to each side, and up and down, and seconds, in which those of later levels swing.
    private const float Swing = 2.5f;
    private const float SwingTime = 3.2f;

    /// <summary>Metres a second.</summary>
    private static readonly Vector3 Sling = new(0, 2.5f, 1.5f);

    /// <summary>Of that, from the first one.</summary>
    private const float Taste = 0.85f;

    private const int Worth = 30;

    private static readonly Color[] Colors = [Palette.SteelBlue, Palette.Yellow, Color.Hex("8A4BE0")];

    private Vector3 _sling = Sling;
    private SceneObject _hung = null!;
    private MeshRenderer[] _worn = [];
    private Mesh[] _parts = [];
    private CoinsTriggerAdd _gain = null!;

    /// <param name="lip">The height of the ramp's end.</param>
    /// <param name="level">They swing from side to side in the second, and up and down in the third.</param>
    public static void Hang(SceneBuilder s, float lip, float target, int level)
    {
        var way = FlightWay.Begin(s, target);
        var side = Chance.Range(0, 2) * 2 - 1;
        // Apart from the way, which hides what has been passed.
        var worn = Array.ConvertAll(WornShirt.Limbs, limb =>
        {
            var part = s.Put("Worn", WornShirt.Part(limb, Colors[0]), Paints.Matte);
            part.Add<OffWhenWon>();
            part.SetActive(false);
            return part.Get<MeshRenderer>()!;
        });
        // Who flies farther is faster, and needs as long to the other side.
        var pitch = Pitch * MathF.Sqrt(target / Usual);
        for (var (i, z) = (0, From); z < target - End; i++, z += pitch, side = -side)
        {
            var aside = i == 0 ? 0 : side * Aside;
            var place = new Vector3(aside, lip, z);
            Put(
                s,
                way.AddStop(s, place),
                worn,
                i,
                i == 0
                    ? default
                    : (level % 3) switch
                    {
                        1 => new(Swing, 0, 0),
                        2 => new(0, Swing, 0),
                        _ => default,
                    }
            );
            for (var coin = 1; coin <= Coins; coin++)
            {
                var stop = way.AddStop(s, place - new Vector3(aside * coin / (Coins + 1), 0, coin * CoinPitch));
                stop.Transform.LocalScale = new Vector3(CoinSize);
                AirCoins.Add(s, stop, default, AirCoins.Reach / CoinSize, 10, coin);
            }
        }
    }

    private static void Put(SceneBuilder s, SceneObject stop, MeshRenderer[] worn, int number, Vector3 swing)
    {
        var place = s.Object("HungShirt", stop);
        if (swing != default)
        {
            var wind = place.Add<Swaying>();
            wind.reach = swing;
            wind.period = SwingTime;
            wind.phase = Chance.Value;
        }
        s.Put("Line", Line, Paints.Matte, place);
        // Before the driver they are not to be.
        var balloons = s.Object("Balloons", place);
        balloons.Add<ClearView>().bySize = true;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put("Balloon", SkyThings.Balloon(0), Paints.Matte, balloons, new Vector3(side * Half, 5.2f, 0), default, 0.24f);
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
        var shirt = place.Add<HungShirt>();
        shirt._sling *= number == 0 ? Taste : 1;
        shirt._hung = s.Put("Shirt", Shirt(number), Paints.Airy, place);
        shirt._worn = worn;
        shirt._parts = Array.ConvertAll(WornShirt.Limbs, limb => WornShirt.Part(limb, Colors[number % Colors.Length]));
    }

    private static Mesh Line => ContentStore.Shared("mesh washing line", static () => new MeshBuilder(1731)
        .Paint(Palette.White).Rod(new(-Half, 2.7f, 0), new(0, 2.3f, 0), 0.09f, 5).Rod(new(0, 2.3f, 0), new(Half, 2.7f, 0), 0.09f, 5)
        .Build("washing line"));

    /// <summary>With an arrow that tells where it throws.</summary>
    private static Mesh Shirt(int number) => ContentStore.Shared($"mesh giant shirt {number % Colors.Length}", () =>
    {
        var mesh = new MeshBuilder(1733) { Variation = 0.02f }.Paint(Colors[number % Colors.Length]);
        mesh.Box(default, new(3.4f, 4.6f, 0.22f), 0.06f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Paint(Colors[number % Colors.Length]).Beam(new(side * 1.3f, 1.6f, 0), new(side * 2.9f, 0.3f, 0), 0.2f, 1.3f);
            mesh.Paint(Palette.White).Beam(new(side * 2.75f, 0.42f, 0), new(side * 3, 0.22f, 0), 0.24f, 1.34f);
            mesh.Beam(new(side * 1.15f, -0.5f, 0), new(0, 0.75f, 0), 0.34f, 0.55f);
        }
        return mesh.Beam(new(0, 0.5f, 0), new(0, -1.6f, 0), 0.32f, 0.55f).Build("giant shirt");
    });

    protected override void OnCreated() => _gain = Get<CoinsTriggerAdd>()!;

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips } driver || hips.Position.Z < Transform.Position.Z)
            return;
        Enabled = false;
        var beside = hips.Position - Transform.Position;
        if (Math.Abs(beside.X) > Half || Math.Abs(beside.Y) > Reach)
            return;
        Search
            .First<SpeedGain>()
            ?.ShowWay(DriverThrow.WayOf(hips.Position.Y, hips.Velocity + _sling) - DriverThrow.WayOf(hips.Position.Y, hips.Velocity));
        foreach (var limb in driver.ragdollObject!.AllBelow<Body>())
            limb.Velocity += _sling;
        _hung.SetActive(false);
        PutOn();
        if (_gain.Enabled)
            _gain.Collect(hips.Position);
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        CameraMove.Instance?.Get<RunView>()?.Widen();
    }

    /// <summary>Over the one before it.</summary>
    private void PutOn()
    {
        if (Search.First<FlyingFigure>() is not { } driver)
            return;
        for (var i = 0; i < _worn.Length; i++)
        {
            _worn[i].Mesh = _parts[i];
            _worn[i].Transform.SetParent(driver.shownBones[WornShirt.Limbs[i]], keepWorld: false);
            _worn[i].Object.SetActive(true);
        }
    }
}
