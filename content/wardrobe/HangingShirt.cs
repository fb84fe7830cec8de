namespace GameContent;

/// <summary>
/// A giant shirt on a line between two balloons. A driver who flies into it is slung forward and wears it from then on. The
/// first shirt hangs straight ahead, so that everybody sees what it does; the others hang left and right in turn.
/// </summary>
internal sealed class HangingShirt : Component
{
    /// <summary>Distance from the ramp to the first giant shirt, in metres.</summary>
    private const float FirstDistance = 38;

    /// <summary>Distance between two shirts, in metres, if the target is <see cref="NearTarget"/> away.</summary>
    private const float Spacing = 27;

    /// <summary>Distance from the ramp to a near target, in metres.</summary>
    private const float NearTarget = 147;

    /// <summary>Distance from the last giant shirt to the target, in metres.</summary>
    private const float LastDistance = 40;

    /// <summary>Distance of the shirts to the left and right of the middle of the course, in metres.</summary>
    private const float Sideways = 6.3f;

    /// <summary>Number of coins that lead the driver to each giant shirt.</summary>
    private const int CoinsPerShirt = 3;

    /// <summary>Distance between two of the coins that lead to a shirt, in metres.</summary>
    private const float CoinSpacing = 5;

    /// <summary>Size of the coins, relative to coins for cars. The driver is smaller than a car, and the camera is closer.</summary>
    private const float CoinSize = 0.55f;

    /// <summary>
    /// The driver catches a shirt up to this distance to each side of its middle, in metres. The balloons that carry it are within this
    /// distance, too.
    /// </summary>
    private const float HalfWidth = 3.6f;

    /// <summary>The driver catches a shirt up to this distance above or below its middle, in metres.</summary>
    private const float HalfHeight = 4;

    /// <summary>How far the giant shirts swing to each side in later levels, in metres.</summary>
    private const float SwingDistance = 2.5f;

    /// <summary>Time in which the giant shirts swing to and fro once, in seconds.</summary>
    private const float SwingTime = 3.2f;

    /// <summary>Velocity that a shirt adds to the driver who flies into it, in metres per second.</summary>
    private static readonly Vector3 Sling = new(0, 1.5f, 3);

    private const int CoinReward = 30;

    private static readonly Color[] Colors = [Palette.SteelBlue, Palette.Yellow, Color.Hex("8A4BE0")];

    private SceneObject _shirt = null!;
    private MeshRenderer[] _worn = [];
    private Mesh[] _parts = [];
    private CoinsTriggerAdd _gain = null!;

    /// <param name="lip">Height of the ramp's end, in metres.</param>
    /// <param name="level">
    /// Index of the level. Shirts swing sideways in the second level, and up and down in the third.
    /// </param>
    public static void Hang(SceneBuilder s, float lip, float target, int level)
    {
        var flight = FlightStops.Begin(s, target);
        var side = Chance.Range(0, 2) * 2 - 1;
        // The worn shirt must not be a child of the flight path object, which hides everything that the driver has passed.
        var worn = Array.ConvertAll(WornShirt.Limbs, limb =>
        {
            var part = s.Put("Worn", WornShirt.Part(limb, Colors[0]), Paints.Matte);
            // Winners are seen in their own clothes.
            part.Add<HiddenOnWin>();
            part.SetActive(false);
            return part.Get<MeshRenderer>()!;
        });
        // Hang the shirts farther apart in longer levels. The driver is faster there, but needs the same time to steer from one
        // side to the other.
        var spacing = Spacing * MathF.Sqrt(target / NearTarget);
        for (var (i, z) = (0, FirstDistance); z < target - LastDistance; i++, z += spacing, side = -side)
        {
            var x = i == 0 ? 0 : side * Sideways;
            var place = new Vector3(x, lip, z);
            Put(
                s,
                flight.AddStop(s, place),
                worn,
                i,
                i == 0
                    ? default
                    : (level % 3) switch
                    {
                        1 => new(SwingDistance, 0, 0),
                        2 => new(0, SwingDistance, 0),
                        _ => default,
                    }
            );
            for (var coin = 1; coin <= CoinsPerShirt; coin++)
            {
                var stop = flight.AddStop(s, place - new Vector3(x * coin / (CoinsPerShirt + 1), 0, coin * CoinSpacing));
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
        // Hide balloons that would come between the camera and the driver.
        var balloons = s.Object("Balloons", place);
        balloons.Add<ClearView>().bySize = true;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put("Balloon", SkyThings.Balloon(0), Paints.Matte, balloons, new Vector3(side * HalfWidth, 5.2f, 0), default, 0.24f);
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(CoinReward, CoinReward);
        var shirt = place.Add<HangingShirt>();
        shirt._shirt = s.Put("Shirt", Shirt(number), Paints.Airy, place);
        shirt._worn = worn;
        shirt._parts = Array.ConvertAll(WornShirt.Limbs, limb => WornShirt.Part(limb, Colors[number % Colors.Length]));
    }

    private static Mesh Line =>
        ContentStore.Shared(
            "mesh washing line",
            static () =>
                new MeshBuilder(1731)
                    .Paint(Palette.White)
                    .Rod(new(-HalfWidth, 2.7f, 0), new(0, 2.3f, 0), 0.09f, 5)
                    .Rod(new(0, 2.3f, 0), new(HalfWidth, 2.7f, 0), 0.09f, 5)
                    .Build("washing line")
        );

    /// <summary>Builds a giant shirt with an arrow on it, which points in the direction in which the driver is thrown.</summary>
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
        if (Math.Abs(beside.X) > HalfWidth || Math.Abs(beside.Y) > HalfHeight)
            return;
        Search.First<SpeedGain>()?.Show(Sling.Z);
        driver.SetWholeRagdollVelocity(hips.Velocity + Sling);
        _shirt.SetActive(false);
        PutOn();
        if (_gain.Enabled)
            _gain.Collect(hips.Position);
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        CameraMove.Instance?.Get<RunView>()?.Widen();
    }

    /// <summary>Puts this shirt on the driver and removes the previous one.</summary>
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
