namespace GameContent;

/// <summary>A road that winds through heather. Whoever lands on it is led along it.</summary>
internal sealed class PassCourse() : MegaRampCourse("Pass")
{
    private static readonly Color Heather = Color.Hex("A05CC0");
    private static readonly Color Moss = Color.Hex("4E8A7A");

    protected override Daylight[] Lights => [Daylight.Afternoon, Daylight.Evening, Daylight.Winter];

    public override CourseLook Look { get; } = new() { Deck = Color.Hex("3A4A6A"), DeckLight = Color.Hex("465A80"), Arrow = Palette.Yellow, Rail = Palette.Yellow, RailLight = Palette.Dark, Post = Palette.Steel, Brace = Palette.Yellow, Heart = Palette.RailRed };

    public override Islet Islet => new(Heather, Moss, (Plants.Pine(0), new(-0.4f, 0, 0.6f), 0.08f), (Plants.Pine(1), new(0.3f, 0, 0.62f), 0.08f), (Plants.Rock(1), new(0.15f, 0, -0.6f), 0.14f));

    public override float[] Targets => [362, 422, 482, 542, 602, 662];

    protected override float Foot => 225;

    protected override float Bends => 8;

    protected override Color Asphalt => Color.Hex("5A5F70");

    protected override Color Covered => Color.Hex("A8988A");

    protected override Func<Vector3, Color> Ground => static at => Relief.At(at.X * 0.04f, at.Z * 0.04f, 123) switch { > 0.2f => Color.Hex("B878D2"), < -0.3f => Moss, _ => Heather };

    protected override PropKit Props => RoadThings.Rockfall;

    protected override float Gravel => 13.5f;

    protected override void DressLand(SceneBuilder s, SceneObject scenery)
    {
        Dressing.Wood(s, Name, Land, scenery, 620, 34, plant: static (i, far) => i % 5 == 0 ? Plants.Rock(i % 3, far) : Plants.Pine(i % 3, far));
        // Down the slope they tell how fast he flies.
        for (var i = 0; i < 16; i++)
        {
            var (side, z) = (i % 2 * 2 - 1, 64 + i / 2 * 20f);
            s.Put("Banner", Signs.Banner(i), Paints.Matte, scenery, new Vector3(side * 11.5f, HeightAt(side * 11.5f, z) - 0.2f, z), new Vector3(0, side < 0 ? 0 : 180, 0), 1.4f);
        }
        Dressing.Birds(s, scenery, (0, 40, 150, 40), (14, 34, 340, 36));
    }
}
