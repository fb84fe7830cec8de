namespace GameContent;

/// <summary>A straight road between palms, in the colours of ice cream.</summary>
internal sealed class CoastRoadCourse() : MegaRampCourse("Coast road")
{
    private static readonly Color Sand = Color.Hex("FFE3C2");
    private static readonly Color Pink = Color.Hex("FF9FC4");
    private static readonly Color Mint = Color.Hex("6FE0C8");

    protected override Daylight[] Lights => [Daylight.Rose, Daylight.Summer, Daylight.Dusk];

    public override CourseLook Look { get; } = new() { Deck = Pink, DeckLight = Color.Hex("FFB8D4"), Rail = Color.Hex("2FBFA8"), RailLight = Palette.White, Post = Palette.White, Brace = Pink, Heart = Palette.Pink };

    public override Islet Islet => new(Sand, Mint, (SeaThings.Palm(0), new(-0.4f, 0, 0.6f), 0.09f), (SeaThings.Palm(1), new(0.4f, 0, 0.6f), 0.09f), (SeaThings.Umbrella(1), new(0.15f, 0, -0.6f), 0.09f));

    public override float[] Targets => [436, 536, 606, 610, 620, 630];

    protected override Color Asphalt => Color.Hex("8C86B8");

    protected override Color Covered => Color.Hex("F2CFA0");

    protected override Func<Vector3, Color> Ground => static at => at.Y < 2.2f && Math.Abs(at.X) > 40 ? Mint : Relief.At(at.X * 0.05f, at.Z * 0.05f, 122) > 0.2f ? Color.Hex("FFD3B0") : Sand;

    protected override PropKit Props => RoadThings.Picnic;

    /// <summary>Sand that the wind has brought.</summary>
    protected override float Gravel => 18;

    protected override float Waves => 1.2f;

    /// <summary>In the hollows.</summary>
    protected override void LayProps(SceneBuilder s, SceneObject goal)
    {
        for (var z = -25; z >= -175; z -= 50)
            PropField.Build(s, goal, new Vector3(0, 0, z), 1, Props);
    }

    protected override void DressLand(SceneBuilder s, SceneObject scenery)
    {
        for (var i = 0; i < 60; i++)
        {
            var (side, z) = (i % 2 * 2 - 1, 20 + i / 2 * 19f);
            var x = side * (17 + i % 3 * 3f);
            s.Put("Palm", SeaThings.Palm(i % 3), Paints.Airy, scenery, new Vector3(x, HeightAt(x, z) - 0.3f, z), new Vector3(0, i * 73, 0), 1.3f);
            if (i % 4 == 1)
                s.Put("Umbrella", SeaThings.Umbrella(i), Paints.Matte, scenery, new Vector3(x + side * 9, HeightAt(x + side * 9, z) - 0.1f, z + 6), new Vector3(0, i * 50, 0), 1.4f);
        }
        Dressing.Balloons(s, scenery, (30, 44, 120, 0.8f), (-34, 52, 240, 1), (32, 40, 380, 0.9f));
    }
}
