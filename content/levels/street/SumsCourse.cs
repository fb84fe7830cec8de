namespace GameContent;

/// <summary>Sums stand across the slope, side by side: whoever steers well comes down with a large number.</summary>
internal sealed class SumsCourse() : StreetCourse("Sums")
{
    private const int Rows = 5;
    private const float WallWidth = 6.6f;

    public override float[] Targets => [285, 330, 380];

    public override Daylight Light => Daylight.Morning;

    protected override GroundCover Paving => Plaza.School;

    public override Islet Islet => new(
        Palette.Sand,
        Palette.Wood,
        (Things.House(2), new(-0.3f, 0, 0.66f), 0.055f),
        (Plants.Round(0), new(0.3f, 0, 0.66f), 0.1f),
        (Things.Cone, new(0.1f, 0, -0.6f), 0.2f));

    protected override void Dress(SceneBuilder s, SceneObject scenery)
    {
        base.Dress(s, scenery);
        var sums = s.Object("Sums", scenery).Add<MathMultiplierController>();
        sums.minMaxPosDiffX = Reach;
        (sums.matPositive, sums.matNegative) = (Glass("sum good", ScreenLook.Green), Glass("sum bad", ScreenLook.Red));
        var line = Line.Points();
        for (var i = 0; i < Rows; i++)
        {
            var at = line[18 + i * 13];
            var row = s.Object("Row", sums.Object, at).Add<MathWallRow>();
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                AddWall(s, row.Object, new Vector3(side * WallWidth * 0.53f, 2.9f, 0));
        }
        AddIndicator();
    }

    private static Material Glass(string name, Color color) => ContentStore.Shared(name, () =>
        new Surface { Light = SurfaceLight.Unlit, Colors = SurfaceColor.Material, Color = color.WithAlpha(0.55f), Blend = SurfaceBlend.Fade, TwoSided = true }.Make(name));

    private static void AddWall(SceneBuilder s, SceneObject row, Vector3 at)
    {
        var wall = s.Put("Wall", s.Shared("mesh sum", static () => new MeshBuilder().Box(Vector3.Zero, new Vector3(WallWidth, 5.4f, 0.2f)).Build("sum")), Glass("sum good", ScreenLook.Green), row, at);
        wall.AddZone(new Vector3(WallWidth, 5.4f, 1));
        // Later than the pane, which changes its colour.
        s.Put("Frame", s.Shared("mesh sum frame", Frame), Paints.Matte, wall);
        wall.Add<MathWall>();
        // Seen over the roof of the bus.
        var text = s.Object("Text", wall, new Vector3(0, 1.3f, -0.3f)).Add<TextMesh>();
        (text.Font, text.FontSize, text.CharacterSize, text.Anchor) = (GameFonts.Screen, 64, 0.42f, Alignment.MiddleCenter);
    }

    private static Mesh Frame()
    {
        var mesh = new MeshBuilder(86) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * (WallWidth / 2 - 0.1f), 0, 0), new(0.32f, 5.6f, 0.4f), 0.05f);
            mesh.Box(new(0, side * 2.65f, 0), new(WallWidth, 0.32f, 0.4f), 0.05f);
        }
        return mesh.Build("sum frame");
    }

    private static void AddIndicator()
    {
        var canvas = Ui.Canvas("Canvas-Sums");
        var pill = Ui.Box(canvas, "Sum", Place.Top(0, 300, 460, 130), ScreenLook.Pill);
        ScreenLook.Slide(pill.Object, GuiRectAnim.AnimDirection.up).hideImmediatelyAtAwake = true;
        pill.Object.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        var text = ScreenLook.Number(pill.Object, "Value", Place.Fill(), 84, outline: 8);
        text.Color = ScreenLook.Sun;
        var pulse = text.Object.Add<AnimatedObject>();
        (pulse.useScale, pulse.animDuration, pulse.scaleCurve) = (true, 0.35f, Curve.Flat((0, 1), (0.12f, 1.5f), (0.35f, 1)));
        text.Object.Add<MathMultiplierIndicator>();
        canvas.Add<SumThrow>();
    }
}
