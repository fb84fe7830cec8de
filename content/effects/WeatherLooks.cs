using static GameContent.EffectLooks;

namespace GameContent;

/// <summary>Particle effects of rain, snow and storms.</summary>
internal static class WeatherLooks
{
    /// <summary>Size of the box from which rain and snow fall: across the course, along the course, and vertically.</summary>
    private static readonly Vector3 CloudSize = new(40, 60, 22);

    public static void Rain(SceneObject cloud) => Fall(320, Make(cloud, VehicleMaterials.Air, 300, Color.White.WithAlpha(0.5f), new()
    {
        Life = 0.7f,
        Speed = (30, 38),
        Size = (0.05f, 0.09f),
        Shape = ParticleShape.Box,
        Box = CloudSize,
        Stretch = 0.05f,
        Turned = false,
        Clear = NearCamera,
    }));

    /// <summary>Snow, blossoms or leaves that float down from a cloud.</summary>
    public static void Flakes(SceneObject cloud, params Color[] colors)
    {
        var flakes = Make(cloud, colors.Length == 1 ? VehicleMaterials.Bead : Paper, 420, colors[0], new()
        {
            Life = 2.2f,
            Speed = (3, 7),
            Size = (0.2f, 0.44f),
            Spin = (60, 240),
            Shape = ParticleShape.Box,
            Box = CloudSize,
            Tumbles = colors.Length > 1,
            Clear = NearCamera,
        });
        if (colors.Length > 1)
            flakes.StartColors = Mixed(colors);
        Fall(190, flakes);
    }

    /// <summary>Short, soft streaks of wind that blow forward from the owner.</summary>
    /// <param name="source">Width and height of the area where the streaks begin.</param>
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

    /// <summary>
    /// Wind around a vehicle that flies through a squall. The streaks keep up with the vehicle and cross its course in half a second.
    /// </summary>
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

    /// <summary>Petals that a storm carries forward from the owner.</summary>
    /// <param name="source">Width and height of the area where the petals begin to fly.</param>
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
            // Hides petals near the camera, because they are large and the camera flies through them.
            Clear = 11,
        });
        petals.StartColors = Mixed(colors);
        Fall(rate, petals);
    }

    private static ColorGradient Mixed(Color[] colors) => new([.. colors.Select((color, i) => (i / (colors.Length - 1f), color))]);

    private static void Fall(float rate, ParticleSystem cloud)
    {
        cloud.Rate = rate;
        cloud.Loop = true;
        cloud.PlayOnActivation = true;
        cloud.PreWarm = true;
    }
}
