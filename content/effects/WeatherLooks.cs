using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>What falls out of clouds or comes with a storm.</summary>
internal static class WeatherLooks
{
    /// <summary>Across the way, along it, and its depth: it lies on its back.</summary>
    private static readonly Vector3 Cloud = new(40, 60, 22);

    /// <summary>Out of a cloud.</summary>
    public static void Rain(SceneObject cloud) => Fall(320, Make(cloud, VehicleMaterials.Air, 300, Color.White.WithAlpha(0.5f), new()
    {
        Life = 0.7f,
        Speed = (30, 38),
        Size = (0.05f, 0.09f),
        Shape = ParticleShape.Box,
        Box = Cloud,
        Stretch = 0.05f,
        Turned = false,
        Clear = NearEye,
    }));

    /// <summary>Snow, blossoms or leaves, which sail down.</summary>
    public static void Flakes(SceneObject cloud, params Color[] colors)
    {
        var flakes = Make(cloud, colors.Length == 1 ? VehicleMaterials.Bead : Paper, 420, colors[0], new()
        {
            Life = 2.2f,
            Speed = (3, 7),
            Size = (0.2f, 0.44f),
            Spin = (60, 240),
            Shape = ParticleShape.Box,
            Box = Cloud,
            Tumbles = colors.Length > 1,
            Clear = NearEye,
        });
        if (colors.Length > 1)
            flakes.StartColors = Mixed(colors);
        Fall(190, flakes);
    }

    /// <summary>Short, soft strokes of air, from there ahead.</summary>
    /// <param name="source">Its height and width.</param>
    public static void Wind(SceneObject owner, Vector2 source) =>
        Fall(
            34,
            Make(
                owner,
                VehicleMaterials.Air,
                45,
                Color.White.WithAlpha(0.4f),
                new()
                {
                    Life = 1.15f,
                    Speed = (30, 40),
                    Size = (0.15f, 0.28f),
                    Shape = ParticleShape.Box,
                    Box = new Vector3(source.X, source.Y, 6),
                    Stretch = 0.13f,
                    Clear = 7,
                    ColorOverLife = new(
                        (0, Color.White.WithAlpha(0)),
                        (0.3f, Color.White),
                        (0.8f, Color.White),
                        (1, Color.White.WithAlpha(0))
                    ),
                }
            )
        );

    /// <summary>The same around who flies through it: the strokes keep up with him, and cross his way in half a second.</summary>
    public static ParticleSystem Squall(SceneObject owner)
    {
        var strokes = Make(owner, VehicleMaterials.Air, 40, Color.White.WithAlpha(0.6f), new()
        {
            Life = (0.45f, 0.65f),
            Speed = (50, 64),
            Size = (0.16f, 0.34f),
            Shape = ParticleShape.Box,
            Box = new Vector3(34, 8, 4),
            Stretch = 0.13f,
            Clear = 6,
            ColorOverLife = new((0, Color.White.WithAlpha(0)), (0.25f, Color.White), (0.75f, Color.White), (1, Color.White.WithAlpha(0))),
        });
        strokes.IsLocal = true;
        strokes.Rate = 55;
        strokes.Loop = true;
        strokes.PlayOnActivation = true;
        strokes.Emission = false;
        return strokes;
    }

    /// <summary>What a storm carries along, from there ahead.</summary>
    /// <param name="source">Its height and width.</param>
    public static void Petals(SceneObject owner, Vector2 source, float rate, params Color[] colors)
    {
        var petals = Make(owner, Paper, 190, colors[0], new()
        {
            Life = 1.15f,
            Speed = (34, 44),
            Size = (0.5f, 1.1f),
            Spin = (200, 700),
            Shape = ParticleShape.Box,
            Box = new Vector3(source.X, source.Y, 6),
            Tumbles = true,
            // They are large, and the eye flies through the midst of them.
            Clear = 11,
        });
        petals.StartColors = Mixed(colors);
        Fall(rate, petals);
    }

    private static ColorGradient Mixed(Color[] colors) => new([.. colors.Select((color, i) => (i / (colors.Length - 1f), color))]);

    private static void Fall(float rate, ParticleSystem cloud) =>
        (cloud.Rate, cloud.Loop, cloud.PlayOnActivation, cloud.PreWarm) = (rate, true, true, true);
}
