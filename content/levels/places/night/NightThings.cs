namespace GameContent;

/// <summary>Meshes and lights of a motorway at night: vehicles, lamps, neon and stars.</summary>
internal static class NightThings
{
    /// <summary>Pink for neon tubes. Other pinks look pale when they glow.</summary>
    public static readonly Color Magenta = Color.Hex("FF2AC0");

    /// <summary>Colour of rings at night, where all other light is blue and pink.</summary>
    public static readonly Color Golden = Color.Hex("FFC81E");

    /// <summary>Colour of rings at night in the main edition, where golden rings are special ones that push vehicles farther.</summary>
    public static readonly Color Amber = Color.Hex("FF7A14");

    /// <summary>The material of a neon tube: nearly white, with a glow in its colour.</summary>
    public static Material Neon(Color color) => ContentStore.Shared($"neon {color}", () => new Surface
    {
        Light = SurfaceLight.Unlit,
        Colors = SurfaceColor.Material,
        Color = color * 0.5f,
        Emission = Color.Lerp(color, Color.White, 0.1f) * 2.4f,
    }.Make($"neon {color}"));

    /// <summary>A pair of lamp posts, one on each side of the road.</summary>
    public static Mesh Lanterns =>
        ContentStore.Shared(
            "mesh street lanterns",
            static () =>
                new MeshBuilder(664) { Variation = 0.02f }.Build(
                    "street lanterns",
                    static mesh =>
                    {
                        mesh.Paint(Color.Hex("2C3354"));
                        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                        {
                            var top = new Vector3(side * (LanternOffset + 1.4f), LanternHeight + 0.25f, 0);
                            mesh.Cylinder(top with { Y = 0 }, 0.16f, top.Y, 6, 0.1f)
                                .Beam(top, new Vector3(side * (LanternOffset - 0.5f), LanternHeight + 0.35f, 0), 0.16f);
                        }
                    }
                )
        );

    public static Mesh LanternBulbs =>
        ContentStore.Shared(
            "mesh street bulbs",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Box(new Vector3(-LanternOffset, LanternHeight + 0.18f, 0), new Vector3(1.5f, 0.2f, 0.5f))
                    .Box(new Vector3(LanternOffset, LanternHeight + 0.18f, 0), new Vector3(1.5f, 0.2f, 0.5f))
                    .Build("street bulbs")
        );

    public const float LanternOffset = 12;
    public const float LanternHeight = 7.6f;
    private const float LanternSpacing = 25;

    /// <summary>Builds street lamps and their light along the course.</summary>
    public static void PutLanterns(SceneBuilder s, SceneObject parent, float from, float to)
    {
        for (var z = MathF.Ceiling(from / LanternSpacing) * LanternSpacing; z <= to; z += LanternSpacing)
        {
            s.Put("Lanterns", Lanterns, Paints.Matte, parent, new Vector3(0, 0, z)).WithoutShadow();
            s.Put("Bulbs", LanternBulbs, Neon(Color.Hex("FFB347")), parent, new Vector3(0, 0, z)).WithoutShadow();
        }
        var light = s.Object("Lantern light", parent, new Vector3(LanternOffset, LanternHeight, 0)).Add<Light>();
        light.Kind = LightKind.Rows;
        light.Apart = LanternSpacing;
        light.Range = 16;
        light.Color = Color.Hex("FFB860");
        light.Intensity = 6.5f;
    }

    /// <summary>
    /// Two lines of light along the edges of the course. They show where the course leads, even from the start.
    /// </summary>
    /// <param name="sideways">Distance from the middle of the course, in metres.</param>
    public static void PutEdges(SceneBuilder s, SceneObject parent, float sideways, float to, Color color)
    {
        var edge = s.Shared(
            "mesh edge of light",
            static () =>
                new MeshBuilder { Variation = 0 }
                    .Box(new Vector3(0, 0.12f, 0.5f), new Vector3(0.4f, 0.1f, 1))
                    .Build("edge of light")
        );
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            s.Put("Edge", edge, Neon(color), parent, new Vector3(side * sideways, 0, 0)).WithoutShadow().Transform.LocalScale = new Vector3(
                1,
                1,
                to
            );
    }

    /// <summary>
    /// The light of a car's headlamps on the road, brightest in the middle. It is high enough above the road that it stays visible when
    /// the car's nose dips.
    /// </summary>
    public static void PutLightPool(SceneBuilder s, SceneObject car, float ahead)
    {
        var pool = s.Object("Shine", car, new Vector3(0, 0.3f, ahead), new Vector3(90, 0, 0)).Add<SpriteRenderer>();
        pool.Sprite = ContentStore.Shared("light pool", static () => new Sprite(SoftPictures.Dot));
        pool.Transform.LocalScale = new Vector3(5, 10, 1) * (Sprite.PixelsPerUnit / pool.Sprite.Size.X);
        pool.Color = Color.Hex("C9D2FF").WithAlpha(0.3f);
    }

    /// <summary>A truck that faces +z.</summary>
    public static Mesh Truck(int kind) => ContentStore.Shared($"mesh truck {kind}", () =>
    {
        Color[] colors = [Palette.RailRed, Palette.SteelBlue, Palette.Yellow, Palette.Green];
        var mesh = new MeshBuilder(661) { Variation = 0.02f };
        AddCab(mesh, colors[kind % 4], 4.4f);
        if (kind % 2 == 0)
            mesh.Paint(Palette.Steel)
                .Rod(new(0, 2.6f, -5.6f), new(0, 2.6f, 2.4f), 1.45f, 12)
                .Paint(colors[kind % 4])
                .Rod(new(0, 2.6f, -1.9f), new(0, 2.6f, -1.3f), 1.5f, 12);
        else
            mesh.Paint(Palette.White)
                .Box(new(0, 2.8f, -1.6f), new(2.9f, 3.4f, 8), 0.12f)
                .Paint(colors[kind % 4])
                .Box(new(0, 2.6f, -1.6f), new(3, 0.8f, 8.04f));
        mesh.Paint(Palette.Dark).Box(new(0, 1, -0.8f), new(2.3f, 0.4f, 10));
        foreach (var z in (ReadOnlySpan<float>)[-4.6f, -3.2f, 3.8f])
            AddWheels(mesh, z);
        return mesh.Build($"truck {kind}");
    });

    private static void AddCab(MeshBuilder mesh, Color color, float z)
    {
        mesh.Paint(color).Box(new(0, 2.1f, z), new(2.8f, 2.8f, 2.6f), 0.25f);
        mesh.Paint(Palette.Navy).Box(new(0, 2.7f, z + 1.2f), new(2.4f, 1.1f, 0.3f), 0.08f);
        mesh.Paint(Palette.Steel).Box(new(0, 1.1f, z + 1.4f), new(2.8f, 0.6f, 0.35f), 0.08f);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Color.Hex("FFF3B0")).Box(new(side * 1, 1.5f, z + 1.34f), new(0.5f, 0.35f, 0.12f), 0.04f);
    }

    private static void AddWheels(MeshBuilder mesh, float z)
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Tyre)
                .Rod(new(side * 0.9f, 0.62f, z), new(side * 1.5f, 0.62f, z), 0.62f, 10)
                .Paint(Palette.Steel)
                .Rod(new(side * 1.5f, 0.62f, z), new(side * 1.54f, 0.62f, z), 0.3f, 8);
    }

    public static Mesh Tractor => ContentStore.Shared("mesh tractor unit", static () =>
    {
        var mesh = new MeshBuilder(662) { Variation = 0.02f };
        AddCab(mesh, Palette.ConeOrange, 1.6f);
        mesh.Paint(Palette.Dark).Box(new(0, 1, 0), new(2.3f, 0.4f, 5));
        AddWheels(mesh, -1.5f);
        AddWheels(mesh, 1.4f);
        return mesh.Build("tractor unit");
    });

    /// <summary>The flat bed of a trailer, 8 metres long, without wheels.</summary>
    public static Mesh Bed => ContentStore.Shared("mesh trailer bed", static () =>
    {
        var mesh = new MeshBuilder(663) { Variation = 0.02f };
        mesh.Paint(Palette.ConeOrange)
            .Box(new(0, 1.3f, 0), new(2.9f, 0.35f, 8), 0.06f)
            .Paint(Palette.Dark)
            .Box(new(0, 1, 0.4f), new(0.9f, 0.35f, 7.4f));
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.White).Box(new(side * 1.42f, 1.65f, 0), new(0.12f, 0.5f, 7.9f));
        return mesh.Build("trailer bed");
    });

    public static Mesh Wheel => ContentStore.Shared("mesh trailer wheel", static () =>
    {
        var mesh = new MeshBuilder(664) { Variation = 0.02f };
        mesh.Paint(Palette.Tyre).Rod(new(-0.25f, 0, 0), new(0.25f, 0, 0), 0.6f, 12);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(Palette.Steel).Rod(new(side * 0.25f, 0, 0), new(side * 0.29f, 0, 0), 0.3f, 5);
        return mesh.Build("trailer wheel");
    });

    /// <summary>A piece of motorway, 40 metres long, from the origin toward +z.</summary>
    public static Mesh Road => ContentStore.Shared("mesh motorway piece", static () =>
    {
        var mesh = new MeshBuilder(665) { Variation = 0.02f };
        mesh.Paint(Color.Hex("363E68")).Quad(new(-9, 0.04f, 0), new(-9, 0.04f, 40), new(9, 0.04f, 40), new(9, 0.04f, 0));
        mesh.Paint(Palette.White);
        for (var i = 0; i < 5; i++)
            foreach (var x in (ReadOnlySpan<float>)[-4.4f, 4.4f])
                Line(x, i * 8, 4.5f);
        mesh.Paint(Palette.Yellow);
        foreach (var x in (ReadOnlySpan<float>)[-8.7f, -0.2f, 0.2f, 8.7f])
            Line(x, 0, 40);
        return mesh.Build("motorway piece");

        void Line(float x, float z, float length) =>
            mesh.Quad(
                new(x - 0.1f, 0.07f, z),
                new(x - 0.1f, 0.07f, z + length),
                new(x + 0.1f, 0.07f, z + length),
                new(x + 0.1f, 0.07f, z)
            );
    });

    /// <summary>A neon hoop that lights the vehicles that fly through it and is reflected in wet ground.</summary>
    public static SceneObject PutHoop(SceneBuilder s, SceneObject parent, float radius, Color color, float thick = 0.26f)
    {
        var hoop = s.Put("Hoop", Hoop(radius, thick), Neon(color), parent).WithoutShadow();
        AddLight(hoop, radius, color, range: 18, intensity: 4);
        return hoop;
    }

    /// <summary>
    /// The rim of a ring to fly through. It is the brightest thing in the night and lights nearby things in its own colour. In the main
    /// edition it has white sections, as by day.
    /// </summary>
    public static SceneObject PutGate(SceneBuilder s, SceneObject parent, float radius, Color color, bool isGold = false)
    {
        var hoop = s.Object("Hoop", parent);
        if (Levels.IsProduct && !isGold)
            s.Put("Rim", AirThings.ShiningRing(color, radius), Paints.Shining, hoop).WithoutShadow();
        else
            s.Put("Rim", Hoop(radius, 0.5f), Neon(color), hoop).WithoutShadow();
        AddLight(hoop, radius, color, range: 26, intensity: 7);
        return hoop;
    }

    private static void AddLight(SceneObject hoop, float radius, Color color, float range, float intensity)
    {
        var light = hoop.Add<Light>();
        light.Kind = LightKind.Point;
        light.Radius = radius;
        light.Range = range;
        light.Color = color;
        light.Intensity = intensity;
    }

    /// <summary>Circles of light around a target, visible from the ramp.</summary>
    public static void FrameTarget(SceneBuilder s, SceneObject target)
    {
        var circles = target.Get<SeenFromAfar>()!.AddPart(s, "Circles");
        foreach (var (radius, color) in (ReadOnlySpan<(float, Color)>)[(9.3f, Magenta), (11.7f, Palette.Cyan)])
            s.Put("Circle", Hoop(radius, 0.5f), Neon(color), circles, new Vector3(0, Bullseye.Middle, 0)).WithoutShadow();
        if (!Levels.IsProduct || !Daylight.IsNight)
            return;
        GuidingArches.Build(s, circles);
        FlightSalute.Build(s);
    }

    /// <summary>
    /// A neon arch with a radius of 1 metre. Its legs are long enough to reach the ground. The arch has corners, so that players don't
    /// confuse it with the round hoops that they can fly through.
    /// </summary>
    public static Mesh Arch => ContentStore.Shared("mesh neon arch", static () =>
    {
        const float thick = 0.028f;
        const float foot = -9;
        ReadOnlySpan<Vector3> corners =
        [
            new(-1, foot, 0),
            new(-1, 0.5f, 0),
            new(-0.5f, 1, 0),
            new(0.5f, 1, 0),
            new(1, 0.5f, 0),
            new(1, foot, 0),
        ];
        var mesh = new MeshBuilder { Variation = 0 };
        for (var i = 0; i + 1 < corners.Length; i++)
            mesh.Rod(corners[i], corners[i + 1], thick, 6);
        return mesh.Build("neon arch");
    });

    public static Mesh Hoop(float radius, float thick = 0.26f) => ContentStore.Shared($"mesh neon hoop {radius} {thick}", () =>
    {
        var mesh = new MeshBuilder(666) { Variation = 0 };
        const int pieces = 40;
        for (var i = 0; i < pieces; i++)
            mesh.Rod(On(i - 0.1f), On(i + 1.1f), thick, 6);
        return mesh.Build("neon hoop");

        Vector3 On(float step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.Tau / pieces);
            return new Vector3(cos * radius, sin * radius, 0);
        }
    });

    /// <summary>A sky full of stars, visible from inside.</summary>
    public static Mesh Stars => ContentStore.Shared("mesh stars", static () =>
    {
        var mesh = new MeshBuilder(667) { Variation = 0.3f };
        var source = new ChanceSource(668);
        for (var i = 0; i < 520; i++)
        {
            var direction = Maths.Normalise(new Vector3(source.Range(-1f, 1f), source.Range(0.03f, 0.9f), source.Range(-1f, 1f)));
            var at = direction * 900;
            var right = Maths.Normalise(Vector3.Cross(Vector3.UnitY, direction)) * source.Range(1.2f, 3.2f);
            var up = Maths.Normalise(Vector3.Cross(direction, right)) * right.Length();
            mesh.Paint(
                    i % 5 == 0 ? Color.Hex("FFE7A8")
                    : i % 7 == 0 ? Color.Hex("A8D8FF")
                    : Palette.White
                )
                .Quad(at - right, at + up, at + right, at - up)
                .Quad(at - right, at - up, at + right, at + up);
        }
        return mesh.Build("stars");
    });

    public static Material Starlight =>
        ContentStore.Shared("starlight", static () => new Surface { Light = SurfaceLight.Unlit, Fog = false }.Make("starlight"));

    public static Mesh Meteor(int kind) => ContentStore.Shared($"mesh meteor {kind}", () =>
    {
        var mesh = new MeshBuilder((ulong)(669 + kind)) { Variation = 0.08f };
        mesh.Paint(Color.Hex("7A6C9C")).Blob(Vector3.Zero, new Vector3(1.5f, 1.2f, 1.3f), 0.22f);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.3f);
            mesh.Paint(Palette.Pink).Blob(new(cos * 1.25f, sin * 1f, (i - 2) * 0.5f), 0.3f, 0.1f, 0);
        }
        return mesh.Build($"meteor {kind}");
    });

    /// <summary>An escalator, 12 metres long and 6 high, that leads up toward +z.</summary>
    public static Mesh Stairs => ContentStore.Shared("mesh moving stairs", static () =>
    {
        var mesh = new MeshBuilder(675) { Variation = 0.02f };
        for (var i = 0; i < 12; i++)
            mesh.Paint(i % 2 == 0 ? Palette.Steel : Palette.SteelBlue).Box(new(0, i * 0.25f + 0.25f, i + 0.5f), new(3, i * 0.5f + 0.5f, 1));
        return mesh.Build("moving stairs");
    });

    /// <summary>A firework rocket that faces +z.</summary>
    public static Mesh Rocket(int kind) => ContentStore.Shared($"mesh firework {kind}", () =>
    {
        var mesh = new MeshBuilder(676) { Variation = 0.02f };
        mesh.Paint(kind % 2 == 0 ? Palette.RailRed : Palette.Cyan)
            .Rod(new(0, 0, -0.8f), new(0, 0, 0.8f), 0.35f, 8)
            .Paint(Palette.Yellow)
            .Rod(new(0, 0, 0.8f), new(0, 0, 1.6f), 0.45f, 8, 0.02f);
        mesh.Paint(Palette.Wood).Rod(new(0.3f, 0, -3), new(0.3f, 0, 0), 0.06f, 4);
        return mesh.Build($"firework {kind}");
    });

    public static Mesh Airship => ContentStore.Shared("mesh airship", static () =>
    {
        var mesh = new MeshBuilder(677) { Variation = 0.02f };
        mesh.Paint(Palette.Pink)
            .Blob(Vector3.Zero, new Vector3(9, 3.2f, 3.2f), 0.01f, 2)
            .Paint(Palette.Yellow)
            .Blob(Vector3.Zero, new Vector3(3, 3.35f, 3.35f), 0.01f, 2);
        mesh.Paint(Palette.Navy).Box(new(0, -3.6f, 0), new(4, 1.2f, 1.6f), 0.3f);
        foreach (var turn in (ReadOnlySpan<float>)[0, 90, 180, 270])
            mesh.Push().Turn(turn, 0, 0).Paint(Palette.Cyan).Box(new(-7.6f, 2.2f, 0), new(2, 2.6f, 0.25f), 0.08f).Pop();
        return mesh.Build("airship");
    });

    public static Mesh Runway => ContentStore.Shared("mesh runway", static () =>
    {
        var mesh = new MeshBuilder(678) { Variation = 0.02f };
        mesh.Paint(Color.Hex("2B3046")).Box(new(0, 0.02f, 50), new(20, 0.1f, 100));
        for (var i = 0; i < 9; i++)
            mesh.Paint(Palette.White).Box(new(0, 0.09f, 6 + i * 11), new(0.6f, 0.04f, 6));
        for (var i = 0; i < 8; i++)
            mesh.Box(new((i - 3.5f) * 2.2f, 0.09f, 3), new(1, 0.04f, 5));
        return mesh.Build("runway");
    });
}
