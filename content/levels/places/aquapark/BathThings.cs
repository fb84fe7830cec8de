/*
 * Scatters umbrellas, balls and arrows around the pools, at positions computed from loop indices
 * and so the same in each run. Build makes one set of coloured materials and hands it to the
 * umbrellas and balls, whose cloth and panels are painted only white and grey so that the material
 * picked by RandomMaterial supplies the colour. The balls also get a collider and a body, while
 * the arrows keep their own fixed colours.
 */
namespace GameContent;

/// <summary>Umbrellas and balls around the pools, in colours that differ from run to run, and arrows along the course.</summary>
internal static class BathThings
{
    private static readonly Color[] Colors = [Palette.RailRed, Palette.Yellow, Palette.Pink, Palette.Green, Palette.ConeOrange];

    public static void Build(SceneBuilder s, SceneObject scenery)
    {
        // The colour is part of the key. Under a single key, all entries would share one material.
        var looks = Array.ConvertAll(
            Colors,
            static color => new MaterialList
            {
                sharedMaterials = [ContentStore.Shared($"bath {color}", () => new Surface { Color = color }.Make("bath"))],
            }
        );
        for (var i = 0; i < 22; i++)
        {
            // Even and odd indices take opposite sides, and each pair shares a row. For example, i
            // = 7 gives side 1 and row 3, so x = 21 and z = 61.
            var side = i % 2 * 2 - 1;
            var row = i / 2;
            // The nearest umbrellas stay clear of the inner pools: a pool's rim ends at 13.4 + 4.3
            // + 0.7 = 18.4, and a canopy of radius 2.1 at x = 21 begins at 18.9.
            var umbrella = s.Put(
                "Umbrella",
                s.Shared("mesh white umbrella", Umbrella),
                Paints.Matte,
                scenery,
                new Vector3(side * (21 + row % 3 * 3), 0, 22 + row * 13)
            );
            umbrella.Add<RandomMaterial>().materials = [.. looks];
        }
        AddBalls(s, scenery, [.. looks]);
        AddArrows(s, scenery);
    }

    /// <summary>Balls that don't collide with the vehicle in the first seconds, until they lie still.</summary>
    private static void AddBalls(SceneBuilder s, SceneObject scenery, List<MaterialList> looks)
    {
        var balls = s.Object("Balls", scenery);
        balls.Add<ClearView>().bySize = true;
        for (var i = 0; i < 16; i++)
        {
            // A grid of four by four, centred on the course: i = 5 gives x = -1.6, y = 2.4 and z =
            // 155. Columns are 3.2 apart, twice a ball's diameter, so that no balls start inside
            // each other.
            var ball = s.Put(
                "Ball",
                s.Shared("mesh beach ball", Ball),
                Paints.Matte,
                balls,
                new Vector3(i % 4 * 3.2f - 4.8f, 1.4f + i % 3 * 0.5f, 150 + i / 4 * 5)
            );
            ball.Layer = Layers.Index("ignoreCarCollisions");
            // Keep this equal to the radius in Ball, or the balls will seem to hover or sink.
            ball.Add<SphereCollider>().Radius = 0.8f;
            ball.AddBody(2);
            ball.Add<RandomMaterial>().materials = looks;
            var late = ball.Add<ChangeLayer>();
            late.newLayer = "Default";
            late.delay = 3;
        }
    }

    /// <summary>Arrows along both sides of the course. Each appears when the vehicle comes near.</summary>
    private static void AddArrows(SceneBuilder s, SceneObject scenery)
    {
        var arrows = s.Object("AirArrows", scenery);
        arrows.Add<ClearView>().untilPassed = true;
        for (var i = 0; i < 6; i++)
        {
            // Sides alternate every 24 units, so arrows on the same side are 48 apart.
            var arrow = s.Put(
                "AirArrow",
                s.Shared("mesh air arrow", Arrow),
                Paints.Light,
                arrows,
                new Vector3((i % 2 * 2 - 1) * 11, 2.4f, 18 + i * 24)
            );
            arrow.Get<MeshRenderer>()!.CastsShadow = false;
            var near = arrow.Add<ShowChildsAtDistance>();
            near.showAtDistanceZ = 44;
            near.showSpeed = 3;
        }
    }

    /// <summary>An arrow that leans back, toward approaching vehicles. Its white outline lies behind it.</summary>
    private static Mesh Arrow()
    {
        var mesh = new MeshBuilder { Variation = 0 }.Push().Turn(35, 0, 0);
        // Two slanted bars meet at x = 0 and form a chevron that points up. White reaches 0.16
        // past yellow, so its tip is at 1.16 instead of 1, and the different z keeps the two
        // colours from flickering in one plane.
        foreach (var (color, wide, z) in (ReadOnlySpan<(Color, float, float)>)[(Palette.White, 0.16f, 0.05f), (Palette.Yellow, 0, 0)])
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                mesh.Paint(color)
                    .Quad(
                        new(0, 0.1f - wide, z),
                        new(0, 1 + wide, z),
                        new(side * (1.5f + wide), -0.2f + wide, z),
                        new(side * (1.5f + wide), -1.1f - wide, z)
                    );
        return mesh.Pop().Build("air arrow");
    }

    private static Mesh Ball()
    {
        var mesh = new MeshBuilder(471) { Variation = 0.02f };
        var profile = new Vector2[7];
        for (var i = 0; i < profile.Length; i++)
        {
            // Seven points run from pole to pole in steps of 30 degrees. At the poles the radius
            // is held at 0.01 instead of 0.
            var (sin, cos) = MathF.SinCos((i / 6f - 0.5f) * MathF.PI);
            profile[i] = new Vector2(Math.Max(0.01f, cos * 0.8f), sin * 0.8f);
        }
        // Two neighbouring sides share a shade, so 12 sides give six panels that alternate all the
        // way round.
        return mesh.Lathe(profile, 12, static (_, side) => side / 2 % 2 == 0 ? Color.White : Color.Hex("BFBFBF")).Build("beach ball");
    }

    private static Mesh Umbrella()
    {
        var mesh = new MeshBuilder(472) { Variation = 0.02f };
        // The pole ends at 3.3, just under the canopy's top at 3.5, so that it doesn't poke
        // through.
        mesh.Paint(Palette.Steel).Cylinder(default, 0.09f, 3.3f, 6);
        mesh.Lathe(
            [new(0.05f, 3.5f), new(1.3f, 3.1f), new(2.1f, 2.5f)],
            12,
            static (_, side) => side % 2 == 0 ? Color.White : Color.Hex("C8C8C8")
        );
        return mesh.Build("white umbrella");
    }
}
