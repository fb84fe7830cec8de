namespace GameContent;

/// <summary>Icons of the heroes' upgrades.</summary>
internal static class HeroIcons
{
    public static Sprite Fist() => Portrait.Of("fist", new Vector3(-10, 30, -35), static mesh =>
    {
        mesh.Paint(Palette.SteelBlue)
            .Rod(new(0, -1, 0), new(0, -0.2f, 0), 0.3f, 12, 0.34f)
            .Paint(Palette.Yellow)
            .Rod(new(0, -0.3f, 0), new(0, -0.08f, 0), 0.4f, 12);
        mesh.Paint(Palette.RailRed).Box(new(0, 0.26f, 0), new(0.74f, 0.64f, 0.6f), 0.14f);
        for (var i = -1.5f; i < 2; i++)
            mesh.Box(new(i * 0.19f, 0.34f, -0.3f), new(0.17f, 0.42f, 0.24f), 0.06f);
    });

    public static Sprite Cape() => Portrait.Of("cape", new Vector3(0, 20, 12), static mesh =>
    {
        float[] wide = [0.34f, 0.52f, 0.66f, 0.86f];
        for (var i = 0; i < 3; i++)
        {
            var top = 0.8f - i * 0.55f;
            var low = 0.25f - i * 0.55f;
            for (var side = -1; side <= 1; side += 2)
                mesh.Paint(side < 0 ? Palette.CarRed : Color.Hex("C21420"))
                    .Face(
                        new(0, 0, 1),
                        new(0, top, -0.1f),
                        new(side * wide[i], top, 0.1f),
                        new(side * wide[i + 1], low, 0.1f),
                        new(0, low, -0.1f)
                    );
        }
        mesh.Paint(Palette.Gold).Blob(new Vector3(0, 0.8f, -0.12f), 0.17f, 0, 1);
    });

    public static Sprite Goggles() => Portrait.Of("goggles", new Vector3(-8, 16, 0), static mesh =>
    {
        mesh.Paint(Palette.Dark).Box(default, new(1.9f, 0.3f, 0.3f), 0.08f);
        foreach (var x in (ReadOnlySpan<float>)[-0.44f, 0.44f])
            mesh.Push()
                .Move(x, 0, 0)
                .Turn(-90, 0, 0)
                .Paint(Palette.RailRed)
                .Cylinder(default, 0.48f, 0.3f, 18)
                .Paint(Palette.Cyan)
                .Cylinder(new(0, 0.3f, 0), 0.36f, 0.05f, 18)
                .Pop();
    });

    public static Sprite Suit() => Portrait.Of("cloth suit", new Vector3(0, 0, 0), static mesh =>
    {
        mesh.Paint(Palette.Yellow).Face(new(0, 0, 1), new(-1.05f, 0.5f, 0), new(1.05f, 0.5f, 0), new(0.6f, -0.9f, 0), new(-0.6f, -0.9f, 0));
        mesh.Paint(Palette.RailRed)
            .Box(new(0, 0.05f, -0.1f), new(0.42f, 0.95f, 0.2f), 0.08f)
            .Beam(new(-1.05f, 0.5f, -0.06f), new(1.05f, 0.5f, -0.06f), 0.16f, 0.12f);
        foreach (var x in (ReadOnlySpan<float>)[-1, 1])
            mesh.Beam(new(x * 0.1f, -0.35f, -0.06f), new(x * 0.55f, -0.92f, -0.06f), 0.18f, 0.12f);
        mesh.Paint(Palette.White).Blob(new Vector3(0, 0.76f, -0.05f), 0.25f, 0, 1);
    });

    public static Sprite Beak() => Portrait.Of("beak", new Vector3(-6, 40, 0), static mesh =>
    {
        mesh.Paint(Palette.Green).Blob(new Vector3(0, 0.1f, 0.3f), 0.68f, 0, 2);
        mesh.Push().Move(0, 0, -0.2f).Turn(-100, 0, 0).Paint(Palette.ConeOrange).Cone(default, 0.36f, 0.9f, 10).Pop();
        foreach (var x in (ReadOnlySpan<float>)[-0.34f, 0.34f])
            mesh.Paint(Palette.White)
                .Blob(new Vector3(x, 0.34f, -0.16f), 0.2f, 0, 1)
                .Paint(Palette.Dark)
                .Blob(new Vector3(x * 1.1f, 0.36f, -0.32f), 0.09f, 0, 1);
        for (var i = -1; i <= 1; i++)
            mesh.Push().Move(i * 0.1f, 0.7f, 0.3f).Turn(10, 0, i * -22).Paint(Palette.RailRed).Cone(default, 0.12f, 0.5f, 6).Pop();
    });

    public static Sprite Feather() => Portrait.Of("feather", new Vector3(0, 0, -32), static mesh =>
    {
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            mesh.Paint(side < 0 ? Palette.Cyan : Color.Hex("1AA0BE"))
                .Face(new(0, 0, 1), new(0, 1, 0), new(side * 0.34f, 0.5f, 0), new(side * 0.3f, -0.3f, 0), new(0, -0.62f, 0));
        mesh.Paint(Palette.White).Rod(new(0, -1, -0.03f), new(0, 0.85f, -0.03f), 0.05f, 6, 0.02f);
    });

    public static Sprite Shoe() => Portrait.Of("shoe", new Vector3(-12, 128, 0), static mesh =>
    {
        mesh.Paint(Palette.ConeOrange)
            .Box(new(0, 0, 0.15f), new(0.6f, 0.5f, 1.5f), 0.18f)
            .Box(new(0, 0.36f, -0.3f), new(0.56f, 0.56f, 0.6f), 0.14f);
        mesh.Paint(Palette.White).Box(new(0, -0.32f, 0.12f), new(0.66f, 0.18f, 1.7f), 0.06f);
        for (var i = 0; i < 3; i++)
            mesh.Box(new(0, 0.28f, 0.06f + i * 0.24f), new(0.5f, 0.06f, 0.1f), 0.02f);
    });

    public static Sprite Jet() => Portrait.Of("jet", new Vector3(0, 20, -28), static mesh =>
    {
        foreach (var x in (ReadOnlySpan<float>)[-0.36f, 0.36f])
        {
            mesh.Paint(Palette.Steel)
                .Cylinder(new(x, -0.4f, 0), 0.3f, 1, 14)
                .Paint(Palette.Dark)
                .Cylinder(new(x, -0.52f, 0), 0.24f, 0.14f, 14);
            mesh.Paint(Palette.RailRed)
                .Cone(new(x, 0.6f, 0), 0.3f, 0.38f, 14)
                .Paint(Palette.Yellow)
                .Cone(new(x, -0.52f, 0), 0.2f, -0.55f, 10);
        }
        mesh.Paint(Palette.Dark).Box(new(0, 0.1f, 0), new(0.3f, 0.5f, 0.3f), 0.05f);
    });
}
