using System.Globalization;

namespace GameContent;

/// <summary>The sheet on which the player draws a ramp, with buttons to undo, to erase everything and to start the run.</summary>
internal static class DrawingTablet
{
    private const float Height = 700;

    /// <summary>Length of a line segment of the drawing, in screen units. Eight segments reach across most of the sheet.</summary>
    private const float PartLength = 84;

    private const float PartWidth = 34;

    private static readonly Color Paper = Color.Hex("2C5FA8");
    private static readonly Vector2 Start = new(-400, -50);

    /// <summary>
    /// An example drawing that new players can trace: the direction of each line segment in degrees, where 0 is straight up.
    /// </summary>
    public static readonly float[] Example = [270, 274, 278, 280, 280, 280];

    /// <param name="metres">The distance that a vehicle jumped from the example ramp, in metres. 0 if nobody has tried it.</param>
    /// <param name="begun">
    /// Number of line segments of the example that are already drawn. The others only show how the ramp may continue.
    /// </param>
    /// <returns>The tablet is hidden until it slides in.</returns>
    public static (LineCreator Lines, SceneObject Tablet) Build(float[] example, int metres = 0, int begun = int.MaxValue)
    {
        var canvas = Ui.Canvas("Canvas-Tablet", order: 11);
        var tablet = Ui.Box(canvas, "Tablet", Place.Bottom(0, 40, 1000, Height), ScreenLook.Card).Object;
        ScreenLook.Slide(tablet, GuiRectAnim.AnimDirection.down).hideImmediatelyAtAwake = true;

        var sheet = Ui.Box(tablet, "Sheet", Place.Top(0, 28, 944, 440), Paper, 36);
        AddGrid(sheet.Object);
        var lines = tablet.Add<LineCreator>();
        lines.canvas = canvas.Get<Canvas>();
        lines.minPartHeight = PartLength * 0.4f;
        lines.maxPartHeight = PartLength;
        lines.handPointerDeltaPos = Vector2.Zero;
        lines.tutorialRamp = AddExample(sheet.Object, example, metres, begun);
        var (first, seen) = Stroke(sheet.Object, "Part_0", Start, ScreenLook.Sun);
        lines.linePart = AddPart(first, seen);
        lines.handPointer = AddPen(sheet.Object);
        var shows = lines.handPointer.Object.Add<DrawingDemo>();
        shows.lines = lines;
        shows.path = PointsOf(example);
        shows.begun = begun < example.Length ? begun : 0;
        var touch = sheet.Object.Add<PointerEvents>();
        touch.OnDown.Bind(lines, static l => l.PointerDown());
        touch.OnUp.Bind(lines, static l => l.PointerUp());
        AddTools(tablet, lines);
        return (lines, tablet);
    }

    private static void AddGrid(SceneObject sheet)
    {
        for (var x = -420; x <= 420; x += 84)
            Line(Place.Middle(x, 0, 3, 440));
        for (var y = -168; y <= 168; y += 84)
            Line(Place.Middle(0, y, 944, 3));

        void Line(Place place) => Ui.Box(sheet, "Grid", place, Color.White.WithAlpha(0.1f)).TakesPointer = false;
    }

    private static (SceneObject Part, Transform Seen) Stroke(SceneObject sheet, string name, Vector2 at, Color color)
    {
        var middle = new Vector2(0.5f);
        var part = Ui.Group(sheet, name, new Place(middle, middle, new Vector2(0.5f, 0), at, new Vector2(PartWidth, PartLength)));
        var style = new BoxStyle { Fill = color, Border = ScreenLook.Ink.WithAlpha(color.A), BorderWidth = 6, Radius = BoxStyle.Round };
        var seen = Ui.Box(part, "Line", Place.Fill(new Padding(0, 0, -PartWidth / 2, -PartWidth / 2)), style);
        seen.TakesPointer = false;
        return (part, seen.Transform);
    }

    private static LinePart AddPart(SceneObject part, Transform seen)
    {
        var line = part.Add<LinePart>();
        line.trans = seen;
        line.endPos = Ui.Group(part, "End", Place.Top(0, 0, 0, 0)).Rect;
        return line;
    }

    /// <summary>Returns the points of a drawing: the start of each line segment, and the end of the last one.</summary>
    private static Vector2[] PointsOf(float[] directions)
    {
        var points = new Vector2[directions.Length + 1];
        points[0] = Start;
        foreach (var (i, angle) in directions.Index())
        {
            var (sin, cos) = MathF.SinCos(angle * Maths.ToRadians);
            points[i + 1] = points[i] + new Vector2(-sin, cos) * PartLength;
        }
        return points;
    }

    private static SceneObject AddExample(SceneObject sheet, float[] directions, int metres, int begun)
    {
        var example = Ui.Group(sheet, "Example", Place.Fill());
        var points = PointsOf(directions);
        foreach (var (i, angle) in directions.Index())
        {
            var (part, seen) = Stroke(example, "Part", points[i], Color.White.WithAlpha(0.22f));
            part.Transform.LocalEuler = new Vector3(0, 0, angle);
            if (i < begun)
                AddPart(part, seen);
        }
        var at = points[^1];
        if (metres > 0)
            ScreenLook.Number(example, "Metres", Place.Middle(Math.Min(at.X, 330), Maths.Clamp(at.Y + 62, -140, 180), 260, 70), 54).Text =
                metres.ToString(CultureInfo.InvariantCulture) + " m";
        return example;
    }

    private static RectTransform AddPen(SceneObject sheet)
    {
        var pen = Ui.Group(sheet, "Pen", Place.Middle(Start.X, Start.Y, 0, 0));
        Ui.Box(pen, "Tip", Place.Sized(58, 58), ScreenLook.Bar.Knob).TakesPointer = false;
        Sheet.Picture(pen, "Hand", Place.Middle(44, -72, 150, 150), MenuIcons.Hand);
        return pen.Rect;
    }

    private static void AddTools(SceneObject tablet, LineCreator lines)
    {
        lines.trashButton = Tool(tablet, "Clear", 28, ToolIcons.Bin);
        lines.trashButton.OnClick.Bind(lines, static l => l.ResetLine());
        lines.undoButton = Tool(tablet, "Undo", 188, ToolIcons.Undo);
        lines.undoButton.OnClick.Bind(lines, static l => l.Undo());

        var more = Tool(tablet, "More", 348, ToolIcons.Pencil);
        more.OnClick.Bind(lines, static l => l.TabletChunkVideoButton());
        Sheet.Film(more.Object, Place.TopLeft(-20, -20, 66, 66));
        lines.videoButtonParent = more.Object;

        var counter = Ui.Box(tablet, "Counter", Place.TopLeft(48, 46, 170, 76), ScreenLook.Pill with { Fill = ScreenLook.Ink });
        counter.TakesPointer = false;
        lines.chunksText = ScreenLook.Number(counter.Object, "Parts", Place.Fill(), 48);
        lines.pulseNoLineAnims = [TopBar.Shake(counter.Object)];

        var copy = Ui.Button(
            tablet,
            "Copy",
            Place.BottomRight(42, 246, 126, 126),
            ScreenLook.Key(ScreenLook.Blue) with
            {
                Shine = Color.Clear,
            }
        );
        Sheet.Picture(copy.Object, "Picture", Place.Middle(0, 4, 92, 92), ToolIcons.Sketch);
        copy.OnClick.Bind(lines, static l => l.RevertDefaultLines());

        // The run starts on the press, not on the release, so that the player can steer with the same finger without lifting it.
        lines.playButton = ScreenLook.Button(tablet, "Play", Place.BottomRight(28, 34, 440, 170), "play", ScreenLook.Green, 88);
        lines.playButton.Object.Add<PointerEvents>().OnDown.Bind(lines, static l => l.StartGameplay());
        foreach (var needsDrawing in (ReadOnlySpan<Button>)[lines.trashButton, lines.undoButton, lines.playButton])
            needsDrawing.Object.Add<FadesWhenOff>();
        var hint = ScreenLook.Text(tablet, "Hint", Place.Top(0, -96, 960, 90), "draw_ramp", 72, outline: 10);
        lines.drawGuiAnim = ScreenLook.Slide(hint.Object, GuiRectAnim.AnimDirection.left);
    }

    private static Button Tool(SceneObject tablet, string name, float x, Sprite picture)
    {
        var tool = Ui.Button(tablet, name, Place.BottomLeft(x, 42, 144, 154), ScreenLook.Key(ScreenLook.Blue) with { Shine = Color.Clear });
        Sheet.Picture(tool.Object, "Picture", Place.Middle(0, 6, 92, 92), picture);
        return tool;
    }
}
