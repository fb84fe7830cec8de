namespace GameContent;

/// <summary>
/// Walls with sums across a slope, two in each row. The sum on the wall that the vehicle drives through changes the number above the
/// vehicle. Only the next row shows its sums.
/// </summary>
internal sealed class SumWalls : Component
{
    private const int RowCount = 3;

    /// <summary>Place of the first row of walls, as an index of the points of the slope's line.</summary>
    private const int FirstRow = 32;

    /// <summary>
    /// Distance from one row of walls to the next, in points of the slope's line. Players have time to steer from side to side between
    /// two rows.
    /// </summary>
    private const int RowInterval = 21;

    private const float Width = 6.6f;
    private const float Height = 5.4f;

    /// <summary>
    /// Width of the area in which a vehicle triggers a wall, in metres. It is narrower than the wall, so that players have to steer
    /// toward it.
    /// </summary>
    private const float TriggerWidth = 5.2f;

    /// <summary>Distance from the middle of the slope to each wall, in metres.</summary>
    private const float WallDistance = 3.5f;

    private (float Z, TextMesh[] Numbers)[] _rows = [];

    public static void Put(SceneBuilder s, SceneObject scenery, Vector3[] slope)
    {
        var walls = s.Object("Walls", scenery).Add<MathMultiplierController>();
        walls.minMaxPosDiffX = SlopeCourse.Reach;
        walls.matPositive = Glass("gate good", ScreenLook.Green);
        walls.matNegative = Glass("gate bad", ScreenLook.Red);
        walls.Object.Add<SumWalls>();
        for (var i = 0; i < RowCount; i++)
        {
            var row = s.Object("Row", walls.Object, slope[FirstRow + i * RowInterval]).Add<MathWallRow>();
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                PutWall(s, row.Object, side * WallDistance);
        }
        AddIndicator();
    }

    /// <summary>Adds the number that is shown above the vehicle and changes at each wall.</summary>
    private static void AddIndicator()
    {
        var panel = Ui.Group(Ui.Canvas("Canvas-Sum"), "Sum", Place.Fill());
        var fade = ScreenLook.Appear(panel);
        fade.hideImmediatelyAtAwake = true;
        panel.Add<CommonBoardElement>().showOnBoards = [Board.gamePlay];
        var number = ScreenLook.Text(panel, "Number", Place.Middle(0, 0, 400, 130), "", 110, outline: 10);
        var indicator = number.Object.Add<MathMultiplierIndicator>();
        indicator.useVehiclePosOnCanvas = true;
        indicator.contentShift = new Vector3(0, 250, 0);
        var pop = number.Object.Add<AnimatedObject>();
        pop.animDuration = 0.3f;
        pop.useScale = true;
        pop.scaleCurve = Curve.Lines((0, 1), (0.1f, 1.5f), (0.3f, 1));
    }

    private static Material Glass(string name, Color color) =>
        ContentStore.Shared(
            name,
            () =>
                new Surface
                {
                    Light = SurfaceLight.Unlit,
                    Colors = SurfaceColor.Material,
                    Color = color.WithAlpha(0.55f),
                    Blend = SurfaceBlend.Fade,
                    TwoSided = true,
                }.Make(name)
        );

    private static void PutWall(SceneBuilder s, SceneObject row, float x)
    {
        var wall = s.Put(
            "Wall",
            s.Shared(
                "mesh sum wall",
                static () => new MeshBuilder().Box(Vector3.Zero, new Vector3(Width, Height, 0.2f)).Build("sum wall")
            ),
            Glass("gate good", ScreenLook.Green),
            row,
            new Vector3(x, 2.9f, 0)
        );
        wall.AddZone(new Vector3(TriggerWidth, Height, 1));
        // Add the frame after the wall's coloured pane, because `MathWall` recolours the first renderer that it finds.
        s.Put("Frame", s.Shared("mesh sum wall frame", Frame), Paints.Matte, wall);
        wall.Add<MathWall>();
        // The text is high enough to be visible above the vehicle's roof.
        var text = s.Object("Text", wall, new Vector3(0, 1.3f, -0.3f)).Add<TextMesh>();
        text.Font = GameFonts.Screen;
        text.FontSize = 64;
        text.CharacterSize = 0.42f;
        text.Anchor = Alignment.MiddleCenter;
        text.Object.Add<CameraMirrorObjectScaler>().mirrorVerticallyObjects = [text.Transform];
    }

    private static Mesh Frame()
    {
        var mesh = new MeshBuilder(86) { Variation = 0.02f }.Paint(Palette.White);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            mesh.Box(new(side * (Width / 2 - 0.1f), 0, 0), new(0.32f, Height + 0.2f, 0.4f), 0.05f);
            mesh.Box(new(0, side * 2.65f, 0), new(Width, 0.32f, 0.4f), 0.05f);
        }
        return mesh.Build("sum wall frame");
    }

    protected override void OnFirstFrame()
    {
        _rows = [.. AllBelow<MathWallRow>().Select(static row => (row.Transform.Position.Z, row.AllBelow<TextMesh>().ToArray()))];
        MathMultiplierController.MultiplierValueChangedEvent += Sound;
    }

    protected override void OnDestroyed() => MathMultiplierController.MultiplierValueChangedEvent -= Sound;

    private static void Sound(int before, int after)
    {
        if (before != after)
            SfxManager.Instance?.PlaySound(after > before ? ClipType.upgrade : ClipType.buttonInactive);
    }

    /// <summary>Shows only the sums of the next row. The panes are transparent, so otherwise all sums would be visible at once.</summary>
    protected override void FrameStep()
    {
        var isNext = true;
        foreach (var (z, numbers) in _rows)
        {
            var isAhead = z > RearWheelDrive.WorldPos.Z;
            foreach (var number in numbers)
                number.OrNone()?.Enabled = isAhead && isNext && GameManager.inGameplay;
            isNext &= !isAhead;
        }
    }
}
