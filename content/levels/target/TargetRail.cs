namespace GameContent;

/// <summary>What a target slides along from side to side: the eye follows it, and without that it would seem to stand still.</summary>
internal sealed class TargetRail : Component
{
    /// <summary>Metres from the target's foot up to its middle, and behind the disc: the wall before that does not hide it.</summary>
    private const float Above = 1.9f, Behind = 1.2f;

    private const float Thick = 2;

    /// <summary>Pieces of its length.</summary>
    private const int Marks = 10;

    /// <summary>Metres from the disc to the arrow that tells where it goes, and seconds in which it goes so far.</summary>
    private const float Beside = 3.4f, Soon = 0.25f;

    public SeenFromAfar target = null!;
    public Swaying wind = null!;

    /// <summary>Beside the disc, as large as that is fast.</summary>
    public Transform arrow = null!;

    /// <summary>Metres that the target goes to each side, however large it is.</summary>
    public float reach;

    /// <summary>Of its length as it is built.</summary>
    public float half;

    /// <param name="reach">Metres that the target goes to each side.</param>
    /// <param name="size">Of the target.</param>
    public static void Put(SceneBuilder s, SceneObject target, float reach, float size)
    {
        var half = reach / size + Bullseye.Size / 2;
        var rail = s.Put("Rail", s.Shared($"mesh target rail {half}", () => Build(half)), Paints.Shining).WithoutShadow().Add<TargetRail>();
        (rail.target, rail.wind, rail.reach, rail.half) = (target.Get<SeenFromAfar>()!, target.Get<Swaying>()!, reach, half);
        rail.arrow = s.Put(
                "Arrow",
                s.Shared(
                    "mesh target arrow",
                    static () =>
                        new MeshBuilder { Variation = 0 }
                            .Paint(Palette.Navy)
                            .Plate([new(-2.8f, -4), new(3.4f, 0), new(-2.8f, 4)], 0.6f)
                            .Paint(Palette.Yellow)
                            .Plate([new(-2.1f, -2.8f), new(2.2f, 0), new(-2.1f, 2.8f)], 1)
                            .Build("target arrow")
                ),
                Paints.Shining,
                rail.Object
            )
            .WithoutShadow()
            .Transform;
        target.Get<SceneTarget>()!.OnHitEvent.Bind(rail, static r => r.Object.SetActive(false));
    }

    private static Mesh Build(float half)
    {
        const float high = Bullseye.Foot + Above;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = 0; i < Marks; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Navy)
                .Box(new((2 * i + 1 - Marks) * half / Marks, high, Behind), new(2 * half / Marks, Thick, Thick));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Arrows that point outward, on posts.
            mesh.Paint(Palette.Navy).Beam(new(side * half, high, Behind + 0.4f), new(side * half, -Bullseye.Foot, Behind + 0.4f), 0.7f);
            mesh.Paint(Palette.Yellow)
                .Plate(
                    side > 0
                        ? [new(half - 0.6f, high - 3.2f), new(half + 4, high), new(half - 0.6f, high + 3.2f)]
                        : [new(0.6f - half, high + 3.2f), new(-half - 4, high), new(0.6f - half, high - 3.2f)],
                    2.2f
                );
        }
        return mesh.Build("target rail");
    }

    // As large as the target is seen, from the same foot on.
    protected override void LateStep()
    {
        var place = target.Transform.Position;
        var size = target.Transform.Scale.Y;
        Transform.Position = new Vector3(0, place.Y + size * Bullseye.Foot * (1 - target.Grown), place.Z);
        // A smaller one goes as far.
        var length = (reach / size + Bullseye.Size / 2) / half;
        Transform.LocalScale = new Vector3(length, 1, 1) * (size * target.Grown);
        var pace = wind.MovementIn(Soon).X / (wind.reach.X * MathF.Tau * Soon / wind.period);
        var side = MathF.Sign(pace);
        arrow.LocalPosition = new Vector3(
            (target.disc.Transform.Position.X / (size * target.Grown) + side * (Bullseye.Size / 2 + Beside)) / length,
            Bullseye.Middle,
            0
        );
        arrow.LocalRotation = Maths.FromEuler(0, 0, side < 0 ? 180 : 0);
        arrow.LocalScale = new Vector3(1 / length, 1, 1) * Math.Min(Math.Abs(pace) * 1.5f, 1);
    }
}
