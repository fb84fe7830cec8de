namespace GameContent;

/// <summary>
/// Washing on a line between two balloons: a driver who flies into it is slung on. They hang on one side of the way and then
/// on the other, so that it counts how he is steered.
/// </summary>
internal sealed class WashingLine : Component
{
    // Metres: from the ramp's end to the first, from the last to the target, and to the side.
    private const float From = 47;
    private const float End = 46;
    private const float Aside = 5.5f;

    private const int Lines = 3;
    private const int Coins = 3;
    private const float CoinPitch = 5;

    /// <summary>Of a coin for cars: a driver is smaller, and the eye near him.</summary>
    private const float CoinSize = 0.55f;

    // Metres from its middle to the balloons, and above and below it where one still flies into the clothes.
    private const float Half = 3.4f;
    private const float Reach = 3.6f;

    /// <summary>Metres a second.</summary>
    private static readonly Vector3 Sling = new(0, 5, 3);

    private const int Worth = 30;

    private ClipPlayer _clips = null!;
    private CoinsTriggerAdd _gain = null!;

    /// <param name="lip">The height of the ramp's end.</param>
    public static void Hang(SceneBuilder s, float lip, float target)
    {
        var way = FlightWay.Begin(s, target);
        var side = Chance.Range(0, 2) * 2 - 1;
        for (var i = 0; i < Lines; i++, side = Chance.Value < FlightWay.Turns ? -side : side)
        {
            var place = new Vector3(side * Aside, lip, Maths.Lerp(From, target - End, i / (Lines - 1f)));
            Put(s, way.AddStop(s, place), i);
            for (var coin = 1; coin <= Coins; coin++)
            {
                var stop = way.AddStop(s, place - new Vector3(side * Aside * coin / (Coins + 1), 0, coin * CoinPitch));
                stop.Transform.LocalScale = new Vector3(CoinSize);
                AirCoins.Add(s, stop, default, AirCoins.Reach / CoinSize, 10, coin);
            }
        }
    }

    private static void Put(SceneBuilder s, SceneObject place, int number)
    {
        const string cloth = "Cloth";
        s.Put(cloth, Washing, Paints.Airy, place);
        // Before the driver they are not to be.
        var balloons = s.Object("Balloons", place);
        balloons.Add<ClearView>().bySize = true;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put("Balloon", SkyThings.Balloon(number), Paints.Matte, balloons, new Vector3(side * Half, 3.1f, 0), default, 0.2f);
        var clips = place.Add<ClipPlayer>();
        clips.PlayAutomatically = false;
        clips.AddClip(new AnimationClip("sling").Move(cloth, (0, default), (0.1f, new Vector3(0, 0, 3)), (0.26f, new Vector3(0, 0, -1.4f)), (0.42f, new Vector3(0, 0, 0.6f)), (0.6f, default)));
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Worth, Worth);
        place.Add<WashingLine>();
    }

    public static Mesh Washing => ContentStore.Shared("mesh washing line", static () =>
    {
        Color[] colors = [Palette.CarRed, Palette.Yellow, Palette.SteelBlue, Palette.Pink, Palette.Green];
        var mesh = new MeshBuilder(1731) { Variation = 0.03f };
        const int pieces = 5;
        const float pitch = 2 * Half / (pieces + 0.6f);
        for (var i = 0; i < pieces; i++)
        {
            var x = (i - (pieces - 1) / 2f) * pitch;
            mesh.Push().Move(x, SagAt(x), 0).Paint(colors[i]);
            if (i % 2 == 0)
                AddShirt(mesh);
            else
                AddTrousers(mesh);
            mesh.Pop();
        }
        mesh.Paint(Palette.White);
        for (var x = -Half; x < Half - 0.01f; x += Half / 4)
            mesh.Rod(new(x, SagAt(x), 0), new(x + Half / 4, SagAt(x + Half / 4), 0), 0.07f, 5);
        return mesh.Build("washing line");

        static float SagAt(float x) => 1.5f - 0.9f * (1 - x * x / (Half * Half));
    });

    private static void AddShirt(MeshBuilder mesh)
    {
        mesh.Box(new(0, -0.85f, 0), new(0.86f, 1.6f, 0.14f), 0.05f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Beam(new(side * 0.4f, -0.25f, 0), new(side * 0.68f, -0.85f, 0), 0.34f, 0.13f);
        mesh.Paint(Palette.White).Box(new(0, -0.85f, 0), new(0.88f, 0.3f, 0.16f), 0.04f);
    }

    private static void AddTrousers(MeshBuilder mesh)
    {
        mesh.Box(new(0, -0.3f, 0), new(0.86f, 0.6f, 0.15f), 0.05f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Box(new(side * 0.24f, -1.25f, 0), new(0.36f, 1.5f, 0.13f), 0.05f);
    }

    protected override void OnCreated() => (_clips, _gain) = (Get<ClipPlayer>()!, Get<CoinsTriggerAdd>()!);

    protected override void PhysicsStep()
    {
        if (RagdollController.Ins is not { isAloft: true, ragdollMainRigid: { } hips } driver || hips.Position.Z < Transform.Position.Z)
            return;
        Enabled = false;
        var beside = hips.Position - Transform.Position;
        if (Math.Abs(beside.X) > Half || Math.Abs(beside.Y) > Reach)
            return;
        var gain = Sling * DriverThrow.UsefulShare(hips.Position, hips.Velocity, Sling);
        foreach (var limb in driver.ragdollObject!.AllBelow<Body>())
            limb.Velocity += gain;
        _clips.Play();
        if (_gain.Enabled)
            _gain.Collect(hips.Position);
        SfxManager.Instance?.PlaySound(ClipType.bounceCartoon);
        Search.First<SpeedGain>()?.Show(gain.Z);
    }
}
