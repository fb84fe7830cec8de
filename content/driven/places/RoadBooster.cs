namespace GameContent;

/// <summary>A booster on the road: arrows that make vehicles faster.</summary>
internal sealed class RoadBooster : Component
{
    private const float Width = 4;
    private const float Length = 9;

    /// <summary>
    /// Width of the zone that boosts a vehicle, in metres. It is narrower than the arrows, so that touching them with one wheel doesn't
    /// count.
    /// </summary>
    private const float HitWidth = 2.4f;

    /// <summary>Height of the zone that boosts a vehicle, in metres.</summary>
    private const float HitHeight = 5;

    private const int Coins = 25;

    /// <summary>Width of the last booster, as a multiple of the other boosters' width.</summary>
    private const float LastWidth = 3.6f;

    private const float LastGain = 20;
    private const float LastLift = 5;

    // Speed that the booster adds forward and upward, in metres per second.
    public float gain;
    public float lift;

    /// <summary>Puts flat arrows on a colourful road, with another arrow above them that points down.</summary>
    public static void PutSignedStrip(SceneBuilder s, SceneObject parent, Vector3 at, float slope, float gain)
    {
        var strip = Put(s, parent, BrightArrows, at, slope);
        strip.gain = gain;
        PutSign(s, strip.Object, new Vector3(0, 4.6f, 0));
    }

    /// <summary>Puts a floating arrow that points down at something.</summary>
    public static SceneObject PutSign(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var sign = s.Put("Sign", Sign, Paints.Shining, parent, at).WithoutShadow();
        var drift = sign.Add<Swaying>();
        drift.reach = new Vector3(0, 0.7f, 0);
        drift.period = 0.9f;
        // Hide the arrow when it is close, so that it doesn't cover the vehicle.
        var view = sign.Add<ClearView>();
        view.near = 14;
        view.untilPassed = true;
        return sign;
    }

    /// <summary>Puts an invisible booster. Something above it, such as a light, shows where it is.</summary>
    public static void PutGate(SceneBuilder s, SceneObject parent, Vector3 at, float gain) =>
        Equip(s.Object("RoadThrow", parent, at), Width).gain = gain;

    /// <summary>Puts the last booster across the whole road. Vehicles that reach it fly into the target.</summary>
    public static void PutLast(SceneBuilder s, SceneObject parent, Vector3 at)
    {
        var last = Put(s, parent, Arrows, at, 0);
        last.Transform.LocalScale = new Vector3(LastWidth, 1, 1);
        last.gain = LastGain;
        last.lift = LastLift;
    }

    private static RoadBooster Put(SceneBuilder s, SceneObject parent, Mesh look, Vector3 at, float slope) =>
        Equip(s.Put("RoadThrow", look, Paints.Shining, parent, at, new Vector3(slope, 0, 0)).WithoutShadow(), HitWidth);

    private static RoadBooster Equip(SceneObject place, float reach)
    {
        place.AddZone(new Vector3(0, HitHeight / 2, 0), new Vector3(reach, HitHeight, Length));
        place.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
        return place.Add<RoadBooster>();
    }

    private static Mesh Arrows => ContentStore.Shared("mesh speed strip", static () =>
    {
        var mesh = new MeshBuilder(1611) { Variation = 0 };
        mesh.Paint(Color.Hex("1FA595")).Box(new(0, 0.02f, 0), new(Width, 0.08f, Length), 0.03f);
        return AddArrows(mesh).Build("speed strip");
    });

    private static Mesh BrightArrows => ContentStore.Shared("mesh bright speed strip", static () =>
    {
        var mesh = new MeshBuilder(1613) { Variation = 0 };
        mesh.Paint(Color.Hex("FF5A1E")).Box(new(0, 0.02f, 0), new(Width + 0.6f, 0.08f, Length + 0.6f), 0.03f);
        return AddArrows(mesh).Build("bright speed strip");
    });

    private static Mesh Sign => ContentStore.Shared("mesh speed strip sign", static () =>
    {
        var mesh = new MeshBuilder(1614) { Variation = 0 };
        foreach (
            var (color, size, before) in (ReadOnlySpan<(Color, float, float)>)
                [(Palette.White, 1, 0), (Color.Hex("FF5A1E"), 0.76f, -0.1f)]
        )
        {
            mesh.Paint(color)
                .Face(
                    new(0, 0, 9),
                    new(-1.9f * size, 0.1f * size, before),
                    new(1.9f * size, 0.1f * size, before),
                    new(0, -1.9f * size, before)
                );
            mesh.Face(
                new(0, 0, 9),
                new(-0.75f * size, 0.1f * size, before),
                new(-0.75f * size, 1.8f * size, before),
                new(0.75f * size, 1.8f * size, before),
                new(0.75f * size, 0.1f * size, before)
            );
        }
        return mesh.Build("speed strip sign");
    });

    /// <summary>Adds three arrows that point along the road.</summary>
    private static MeshBuilder AddArrows(MeshBuilder mesh)
    {
        for (var i = 0; i < 3; i++)
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                var tip = i * 2.8f - 1.3f;
                var foot = i * 2.8f - 3;
                mesh.Paint(i == 2 ? Palette.White : Palette.Yellow)
                    .Face(new(0, -9, 0), At(0, tip - 1), At(0, tip), At(side * Width * 0.42f, foot), At(side * Width * 0.42f, foot - 1));
            }
        return mesh;

        static Vector3 At(float x, float z) => new(x, 0.08f, z);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!Enabled || other.Above<RearWheelDrive>() is not { } vehicle)
            return;
        Enabled = false;
        var speed = vehicle.Rigid.Velocity;
        vehicle.Rigid.Velocity = new Vector3(speed.X, lift > 0 ? Math.Max(speed.Y, 0) + lift : speed.Y, speed.Z + gain);
        SfxManager.Instance?.PlaySound(ClipType.boostStart);
        PipeFire.Feed(vehicle);
        Search.First<SpeedGain>()?.Show(gain);
    }
}
