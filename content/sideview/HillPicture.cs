namespace GameContent;

/// <summary>The picture on the button of a jump level: a slice of its land with the ramp, the obstacles and the flag pole.</summary>
internal static class HillPicture
{
    private const float Start = -0.28f;
    private const float Pole = 0.78f;
    private const float End = 1;
    private const float Depth = 0.34f;

    /// <param name="groundHeight">Height of the ground by distance from the ramp, in metres.</param>
    /// <param name="grass">Colour of the grass in the light of the level.</param>
    /// <param name="isPoster">True for the large picture with a car in the air.</param>
    public static Sprite Of(
        string name,
        Func<float, float> groundHeight,
        float finish,
        float drop,
        Color grass,
        float[] crates,
        float[] walls,
        bool isWild,
        bool isPoster = false
    ) =>
        Portrait.Of(
            (isPoster ? "poster " : "level ") + name,
            new Vector3(-20, 16, 0),
            mesh =>
            {
                AddLand(mesh, Height, grass);
                AddRamp(mesh, Height(Start), 0.3f + drop * 0.024f);
                foreach (var (things, color) in (ReadOnlySpan<(float[], Color)>)[(crates, Palette.Wood), (walls, Palette.RailRed)])
                    foreach (var x in things)
                        mesh.Paint(color).Box(new(At(x), Height(At(x)) + 0.09f, 0), new(0.1f, 0.18f, 0.24f), 0.01f);
                AddPole(mesh, Height(Pole));
                if (isWild)
                    mesh.Paint(Palette.ConeOrange)
                        .Cone(new(0.2f, 0.74f, 0), 0.12f, 0.42f, 8)
                        .Paint(Palette.Rock)
                        .Blob(new(0.2f, 0.72f, 0), 0.14f);
                if (isPoster)
                {
                    mesh.Push().Move(0.14f, 0.78f, 0).Turn(0, 0, 14).Turn(0, 90, 0).Scale(0.2f);
                    Icons.AddCar(mesh, CarShapes.Rally);
                    mesh.Pop();
                }

                float At(float metres) => Maths.Lerp(Start, Pole, metres / finish);
                float Height(float x) => 0.03f * groundHeight(Math.Max(0, (x - Start) / (Pole - Start)) * finish);
            },
            isPoster ? LevelPictures.Large : 1
        );

    private static void AddLand(MeshBuilder mesh, Func<float, float> height, Color grass)
    {
        const int pieces = 28;
        for (var i = 0; i < pieces; i++)
        {
            var a = Maths.Lerp(-End, End, i / (float)pieces);
            var b = Maths.Lerp(-End, End, (i + 1f) / pieces);
            var top = height(a);
            var next = height(b);
            var foot = Foot(a);
            var nextFoot = Foot(b);
            mesh.Paint(grass).Quad(new(a, top, -Depth), new(a, top, Depth), new(b, next, Depth), new(b, next, -Depth));
            mesh.Paint(Palette.GrassDark)
                .Quad(new(a, top - 0.08f, -Depth), new(a, top, -Depth), new(b, next, -Depth), new(b, next - 0.08f, -Depth));
            mesh.Paint(Palette.Wood)
                .Quad(new(a, foot, -Depth), new(a, top - 0.08f, -Depth), new(b, next - 0.08f, -Depth), new(b, nextFoot, -Depth));
        }

        static float Foot(float x) => -0.2f - 0.34f * MathF.Sqrt(Math.Max(0, 1 - x * x));
    }

    private static void AddRamp(MeshBuilder mesh, float ground, float drop)
    {
        var line = new Vector3[10];
        for (var i = 0; i < line.Length; i++)
        {
            var t = i / (line.Length - 1f);
            var fall = Maths.Clamp01((t - 0.15f) / 0.6f);
            line[i] = new(Maths.Lerp(-0.96f, Start, t), ground + 0.08f + drop * (1 - Maths.Soften(fall)) + Math.Max(0, t - 0.7f) * 0.7f, 0);
        }
        mesh.Paint(Palette.White);
        for (var i = 0; i < line.Length; i += 3)
            mesh.Beam(line[i] with { Y = ground }, line[i], 0.05f);
        mesh.Ribbon(line, 0.4f, 0.07f, static i => i % 2 == 0 ? Palette.RampDark : Palette.RampLight);
    }

    private static void AddPole(MeshBuilder mesh, float ground)
    {
        const float height = 0.9f;
        for (var i = 0; i < 6; i++)
            mesh.Paint(i % 2 == 0 ? Palette.RailRed : Palette.White).Cylinder(new(Pole, ground + i * height / 6, 0), 0.035f, height / 6, 6);
        mesh.Push().Move(Pole, ground + height + 0.1f, 0).Scale(0.2f);
        MenuIcons.AddStar(mesh);
        mesh.Pop();
    }
}
