namespace GameContent;

/// <summary>The weapons go back and forth on a rail until the run starts: the farther back they are then, the harder they strike.</summary>
internal sealed class Windup : Component
{
    private const float Way = 2.6f;

    // Seconds from one end to the other, and back to the front.
    private const float Slow = 1;
    private const float Fast = 0.3f;

    /// <summary>The share of the strength that is left at the front end.</summary>
    private const float Least = 0.8f;

    // Of the scale, beside the weapons and above what the menu says.
    private const float Aside = -2.5f;
    private const float High = 2.3f;

    private static readonly Color[] Fields = [Palette.RailRed, Palette.ConeOrange, Palette.Yellow, Color.Hex("3DBB4A")];

    private float _time;
    private bool _struck;

    /// <param name="floor">Where the rail lies.</param>
    /// <returns>What the weapons stand on.</returns>
    public static SceneObject Put(SceneBuilder s, Vector3 floor)
    {
        s.Put("Scale", s.Shared("mesh windup scale", Scale), Paints.Gloss, null, floor);
        var sled = s.Object("Sled");
        s.Put("Pointer", s.Shared("mesh windup pointer", Pointer), Paints.Gloss, sled, floor);
        sled.Add<Windup>();
        return sled;
    }

    protected override void FrameStep()
    {
        if (!GameManager.inGameplay)
        {
            if (_struck)
                return;
            _time += Time.Delta / Slow;
            // Slowest at the ends.
            MoveTo((1 - MathF.Cos(_time * MathF.PI)) / 2);
            return;
        }
        if (!_struck && LevelUpgrades.Ins is { } throws)
        {
            _struck = true;
            var strength = Maths.Lerp(Least, 1, -Transform.LocalPosition.Z / Way);
            throws.startVelocityMin *= strength;
            throws.startVelocityMax *= strength;
        }
        MoveTo(Math.Max(0, -Transform.LocalPosition.Z / Way - Time.Delta / Fast));
    }

    private void MoveTo(float share) => Transform.LocalPosition = new Vector3(0, 0, -Way * share);

    private static Mesh Scale()
    {
        const float start = -1, length = Way + 0.6f;
        var mesh = new MeshBuilder(316) { Variation = 0 }.Paint(Palette.Dark).Box(new(Aside, High - 0.08f, start - length / 2), new(1.15f, 0.1f, length + 0.3f));
        foreach (var z in (ReadOnlySpan<float>)[start - 0.3f, start - length + 0.3f])
            mesh.Paint(Palette.Steel).Rod(new(Aside, 0, z), new(Aside, High - 0.1f, z), 0.1f, 6);
        for (var i = 0; i < Fields.Length; i++)
            mesh.Paint(Fields[i]).Box(new(Aside, High, start - (i + 0.5f) * length / Fields.Length), new(0.9f, 0.1f, length / Fields.Length - 0.05f));
        return mesh.Build("windup scale");
    }

    /// <summary>A slide over the scale.</summary>
    private static Mesh Pointer() => new MeshBuilder(317) { Variation = 0 }.Paint(Palette.White).Box(new(Aside, High + 0.14f, -1.3f), new(1.5f, 0.2f, 0.34f), 0.06f).Build("windup pointer");
}
