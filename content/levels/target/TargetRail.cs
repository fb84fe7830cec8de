namespace GameContent;

/// <summary>
/// The rail along which a target slides from side to side. Without the rail, the target would seem to stand still, because the camera
/// follows it.
/// </summary>
internal sealed class TargetRail : Component
{
    /// <summary>
    /// Height of the rail above the disc's lower edge, in metres. At this height, the wall in front of the target doesn't hide the rail.
    /// </summary>
    private const float HeightAboveFoot = 1.9f;

    /// <summary>Distance of the rail behind the disc, in metres.</summary>
    private const float DistanceBehind = 1.2f;

    private const float Thickness = 2;

    /// <summary>Number of coloured sections along the rail.</summary>
    private const int SectionCount = 10;

    /// <summary>Gap between the disc and the arrow that shows which way the disc is moving, in metres.</summary>
    private const float ArrowGap = 3.4f;

    /// <summary>The arrow shows how the target will move within this time, in seconds.</summary>
    private const float LookAheadTime = 0.25f;

    public SeenFromAfar target = null!;
    public Swaying wind = null!;

    /// <summary>Arrow beside the disc. It is larger the faster the disc moves.</summary>
    public Transform arrow = null!;

    /// <summary>How far the target slides to each side, in metres.</summary>
    public float reach;

    /// <summary>Half the length of the rail's mesh.</summary>
    public float halfLength;

    /// <param name="reach">How far the target slides to each side, in metres.</param>
    /// <param name="size">Scale of the target.</param>
    public static void Put(SceneBuilder s, SceneObject target, float reach, float size)
    {
        var half = reach / size + Bullseye.Size / 2;
        var rail = s.Put("Rail", s.Shared($"mesh target rail {half}", () => Build(half)), Paints.Shining).WithoutShadow().Add<TargetRail>();
        rail.target = target.Get<SeenFromAfar>()!;
        rail.wind = target.Get<Swaying>()!;
        rail.reach = reach;
        rail.halfLength = half;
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
        const float high = Bullseye.Foot + HeightAboveFoot;
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = 0; i < SectionCount; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Navy)
                .Box(
                    new((2 * i + 1 - SectionCount) * half / SectionCount, high, DistanceBehind),
                    new(2 * half / SectionCount, Thickness, Thickness)
                );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The posts have arrows that point outward.
            const float postZ = DistanceBehind + 0.4f;
            mesh.Paint(Palette.Navy).Beam(new(side * half, high, postZ), new(side * half, -Bullseye.Foot, postZ), 0.7f);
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

    // Enlarges the rail by the same factor as the target. The lower ends of the rail's posts stay in place.
    protected override void LateStep()
    {
        var place = target.Transform.Position;
        var size = target.Transform.Scale.Y;
        Transform.Position = new Vector3(wind.Home.X, place.Y + size * Bullseye.Foot * (1 - target.Grown), place.Z);
        // The target slides equally far at every size, so a smaller target needs a longer rail in proportion.
        var length = (reach / size + Bullseye.Size / 2) / halfLength;
        Transform.LocalScale = new Vector3(length, 1, 1) * (size * target.Grown);
        var speedShare = wind.MovementIn(LookAheadTime).X / (wind.reach.X * MathF.Tau * LookAheadTime / wind.period);
        var side = MathF.Sign(speedShare);
        arrow.LocalPosition = new Vector3(
            ((target.disc.Transform.Position.X - wind.Home.X) / (size * target.Grown) + side * (Bullseye.Size / 2 + ArrowGap)) / length,
            Bullseye.Middle,
            0
        );
        arrow.LocalRotation = Maths.FromEuler(0, 0, side < 0 ? 180 : 0);
        arrow.LocalScale = new Vector3(1 / length, 1, 1) * Math.Min(Math.Abs(speedShare) * 1.5f, 1);
    }
}
