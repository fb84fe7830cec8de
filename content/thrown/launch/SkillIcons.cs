namespace GameContent;

/// <summary>Icons of the upgrades that make throws stronger.</summary>
internal static class SkillIcons
{
    /// <summary>A curved arrow, the icon for a stronger swing.</summary>
    public static Sprite Swing => Portrait.Of("skill swing", Vector3.Zero, static mesh =>
    {
        mesh.Paint(Palette.ConeOrange);
        const int pieces = 14;
        var line = new Vector3[pieces + 1];
        for (var i = 0; i <= pieces; i++)
        {
            var (sin, cos) = MathF.SinCos((200 - i * 15) * Maths.ToRadians);
            line[i] = new(cos * 0.8f, sin * 0.8f, 0);
        }
        for (var i = 0; i < pieces; i++)
            mesh.Beam(line[i], line[i + 1], 0.34f, 0.3f);
        var end = line[^1];
        var direction = Vector3.Normalize(line[^1] - line[^2]);
        var side = new Vector3(-direction.Y, direction.X, 0);
        mesh.Paint(Palette.Yellow).Face(Vector3.UnitZ, end - side * 0.48f, end + side * 0.48f, end + direction * 0.75f);
    });

    public static Sprite Ambulance =>
        Portrait.Of("skill ambulance", new Vector3(-16, 140, 0), static mesh => mesh.Add(PusherArt.Ambulance));

    /// <summary>Arrows, each larger than the one behind it: the icon for a longer run-up.</summary>
    public static Sprite RunUp => Portrait.Of("skill run-up", new Vector3(0, 0, 30), static mesh =>
    {
        for (var i = 0; i < 3; i++)
        {
            var size = 0.5f + i * 0.2f;
            var x = i * 0.62f + i * i * 0.06f;
            mesh.Paint(i == 2 ? Palette.Yellow : i == 1 ? Palette.ConeOrange : Palette.RailRed);
            mesh.Face(
                Vector3.UnitZ,
                new(x, size, 0),
                new(x + size * 0.9f, 0, 0),
                new(x + size * 0.45f, 0, 0),
                new(x - size * 0.45f, size, 0)
            );
            mesh.Face(
                Vector3.UnitZ,
                new(x + size * 0.9f, 0, 0),
                new(x, -size, 0),
                new(x - size * 0.45f, -size, 0),
                new(x + size * 0.45f, 0, 0)
            );
        }
    });

    public static Sprite Stick => Portrait.Of("skill stick", new Vector3(0, 0, -32), static mesh =>
    {
        mesh.Paint(Palette.WoodLight)
            .Beam(new(0, 1.4f, 0), new(0, -0.9f, 0), 0.2f, 0.16f)
            .Paint(Palette.CarRed)
            .Box(new(0.32f, -1, 0), new(0.9f, 0.34f, 0.18f), 0.06f);
        mesh.Paint(Palette.Dark).Push().Move(0.95f, -0.3f, 0).Turn(60, 0, 0).Cylinder(default, 0.3f, 0.2f, 16).Pop();
    });
}
