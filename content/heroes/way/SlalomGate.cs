namespace GameContent;

/// <summary>Two flagged poles under balloons. A hero who flies between the poles gets faster.</summary>
internal sealed class SlalomGate : Component
{
    private const float Width = 7;
    private const float Height = 8;
    private const int Coins = 40;

    // A gate that the hero can't reach any more shrinks until it is gone, because one of its poles would fill the frame. Only gates closer
    // than this distance, in metres, shrink.
    private const float MissedDistance = 15;

    /// <summary>While a hero flies one metre forward, he can steer this far to the side, in metres.</summary>
    private const float SidewaysPerMetre = 0.15f;

    /// <summary>How fast the gate shrinks, as a multiple of its full size per second.</summary>
    private const float ShrinkRate = 6;

    private static readonly Color Pink = Color.Hex("F02D8A");

    public static void Build(SceneBuilder s, SceneObject stop, int side)
    {
        // Gates on the left are orange. Those on the right are yellow at night and pink by day, to stand out from the blue sky.
        var isNight = Daylight.IsNight;
        var color = side < 0 ? Palette.ConeOrange : isNight ? Palette.Yellow : Pink;
        var gate = s.Put(
            "Gate",
            s.Shared($"mesh slalom gate {side} {isNight}", () => Art(color, side)),
            isNight ? Paints.Shining : Paints.Gloss,
            stop
        );
        gate.Add<ClearView>().near = 8;
        var pass = AirThrow.Put(s, stop, new Vector3(Width - 1.4f, Height, 2));
        pass.lift = 4;
        pass.push = 0.15f;
        pass.min = 5;
        pass.rim = gate;
        pass.AddRush(s, Color.Lerp(color, Color.White, 0.4f), Width / 2);
        pass.Object.Add<CoinsTriggerAdd>().pointsToAdd = new PointsRange(Coins, Coins);
        pass.Object.Add<SlalomGate>()._gate = gate.Transform;
        var pieces = DebrisLooks.Debris(s.Object("Pieces", stop), color, 20).Object.Add<ParticlesEnabler>();
        foreach (var x in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            var post = s.Object("Pole", stop, new Vector3(x, 0, 0));
            post.AddZone(new Vector3(0.9f, Height + 2, 1));
            var pole = post.Add<SlalomPole>();
            pole.gate = gate;
            pole.pieces = pieces;
        }
    }

    private Transform _gate = null!;
    private float _size = 1;

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { IsSteered: true } hero)
            return;
        var toGate = Transform.Position - hero.position;
        var isPassed = toGate.Z < MissedDistance && Math.Abs(toGate.X) > Width / 2 + SidewaysPerMetre * Math.Max(toGate.Z, 0);
        _size = Maths.MoveTowards(_size, isPassed ? 0 : 1, ShrinkRate * Time.Delta);
        _gate.LocalScale = new Vector3(_size);
    }

    protected override void TriggerBegan(Collider other)
    {
        if (AirThrow.FlierOf(other) != null)
            RagdollController.Ins?.Get<Slalom>()?.Pass();
    }

    private static Mesh Art(Color color, int side)
    {
        var mesh = new MeshBuilder(941) { Variation = 0.02f };
        foreach (var x in (ReadOnlySpan<float>)[-Width / 2, Width / 2])
        {
            for (var i = 0; i < 6; i++)
                mesh.Paint(i % 2 == 0 ? color : Palette.White)
                    .Rod(new(x, (i / 6f - 0.5f) * Height, 0), new(x, ((i + 1) / 6f - 0.5f) * Height, 0), 0.16f, 8);
            mesh.Paint(color).Blob(new(x, Height / 2 + 1.5f, 0), new Vector3(0.75f, 0.95f, 0.75f), 0);
            var cloth = Math.Sign(x) * 1.3f;
            mesh.Paint(color).Box(new(x + cloth / 2, 1.9f, 0), new(Math.Abs(cloth), 1.2f, 0.12f));
            mesh.Paint(Palette.White).Box(new(x + cloth / 2, 1.9f, 0), new(Math.Abs(cloth), 0.3f, 0.16f));
        }
        // Add the banner across the top of the gate.
        for (var i = 0; i < 7; i++)
            mesh.Paint(i % 2 == 0 ? color : Palette.White).Box(new((i - 3) * Width / 7, Height / 2 - 0.1f, 0), new(Width / 7, 1.3f, 0.12f));
        return mesh.Build($"slalom gate {side}");
    }
}
