/*
 * Checks the tablet on which the player draws a ramp: how a stroke becomes parts, how the ramp in
 * the world follows, and what survives a restart. Start builds the tablet, a template part and a
 * chain of ramp pieces. Draw presses and moves the pointer but does not lift it, so a test must
 * call PointerUp itself to finish the stroke. Shown then lists the parts for comparison.
 */
using Game.Tests.Flow;

namespace Game.Tests.Level;

public class DrawnRampTests
{
    /// <summary>
    /// The distance in Z from one ramp piece to the next. Expected positions of the jump trigger
    /// are counted in it.
    /// </summary>
    private const int PieceLength = 4;

    // The player may draw a ramp of 8 full parts. One more part follows the finger until it is lifted.
    [Fact]
    public void Long_stroke_places_the_allowed_parts_end_to_end()
    {
        using var run = Start();
        var tablet = LineCreator.Instance!;
        // A stroke of 1000 would have room for 18 parts of length 55, so the limit of 8 is what
        // ends the ramp.
        Draw(run, tablet, 1000);
        Assert.Equal("9/8", $"{Shown(tablet).Length}/8");
        // Lifting the finger drops the ninth part, which was only following it.
        tablet.PointerUp();
        run.Run.Pointer.Up();
        var parts = Shown(tablet);
        Assert.Equal(8, parts.Length);
        Assert.Equal("8/8", tablet.chunksText!.Text);
        for (var i = 0; i < parts.Length; i++)
        {
            Assert.Equal(55, parts[i].currentSize.Y, 0.01f);
            // A part with rotation 0 points up, so 270 degrees means that it points to the right,
            // along the stroke.
            Assert.Equal(270, parts[i].currentRot, 1f);
            if (i > 0)
                Assert.Equal(parts[i - 1].currentPos.X + 55, parts[i].currentPos.X, 1f);
        }
        // Drawn to the right, the pieces lie flat, and the jump trigger is behind the eighth piece.
        var jump = Search.First<JumpTrigger>()!.Transform.Position.Z;
        // Seven steps of 4 lead to the eighth piece, and the trigger lies 5.5 further on: 28 + 5.5
        // = 33.5.
        Assert.Equal(7 * PieceLength + 5.5f, jump, 0.3f);
        // Undo takes away just the last part, and the trigger moves back by one piece with it.
        tablet.Undo();
        Assert.Equal(7, Shown(tablet).Length);
        Assert.Equal(jump - PieceLength, Search.First<JumpTrigger>()!.Transform.Position.Z, 0.3f);
    }

    [Fact]
    public void Quick_stroke_places_all_parts_along_it()
    {
        using var run = Start();
        var tablet = LineCreator.Instance!;
        // One move of 125 spans more than two parts of 55, so the tablet has to place several
        // parts per step. The length of 500 has room for 9.
        Draw(run, tablet, 500, pace: 125);
        tablet.PointerUp();
        Assert.Equal("8/8", tablet.chunksText!.Text);
    }

    [Fact]
    public void Touching_the_ramp_removes_no_part()
    {
        using var run = Start();
        var tablet = LineCreator.Instance!;
        // A stroke of 200 holds three whole parts (3 * 55 = 165). The unfinished fourth goes away
        // when the finger is lifted.
        Draw(run, tablet, 200);
        tablet.PointerUp();
        run.Run.Pointer.Up();
        run.Run.Step();
        var placed = Shown(tablet).Length;
        // A press without any movement must neither add a part nor remove one.
        tablet.PointerDown();
        tablet.PointerUp();
        Assert.Equal((3, 3), (placed, Shown(tablet).Length));
    }

    // The drawn ramp comes back after a loss, but not after a win or if the mission always clears it.
    [Theory]
    [InlineData(false, false, 3)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 0)]
    public void Next_attempt_after_a_loss_starts_with_the_same_ramp(bool won, bool clearMode, int parts)
    {
        using var run = Start();
        var tablet = LineCreator.Instance!;
        // The mode is set before the stroke, but it shows only after the restart.
        tablet.SetClearLines(clearMode);
        Draw(run, tablet, 200);
        tablet.PointerUp();
        run.Run.Pointer.Up();
        tablet.StartGameplay();
        Assert.True(GameManager.inGameplay);
        GameManager.win = won;
        GameManager.Instance!.RestartLevel();
        // The steps let the restart get under way before the test waits for the new scene to be
        // ready.
        run.Run.Step(3);
        run.WaitUntilInited();
        run.Run.Step(5);
        // The tablet is looked up again, because the variable above refers to the one from before
        // the restart.
        Assert.Equal(parts, Shown(LineCreator.Instance!).Length);
    }

    [Fact]
    public void Stored_ramp_is_restored_without_its_unreadable_parts()
    {
        using var run = Start();
        Preferences.Set("attemptsCounter", 1);
        // Parts are separated by # and their fields by semicolons: X, Y, length and rotation. The
        // second part has an unreadable length and is left out. The third has a decimal comma and
        // must be read as -290.5.
        Preferences.Set("SavedLastLines", "-400;0;55;270#-345;0;?;270#-290,5;0;55;270");
        LineCreator.RevertLastLinesAndCreateIt = true;
        GameManager.Instance!.RestartLevel();
        run.Run.Step(3);
        run.WaitUntilInited();
        run.Run.Step(5);
        Assert.Equal([-400, -290.5f], Shown(LineCreator.Instance!).Select(static part => part.currentPos.X));
        Assert.Equal("2/8", LineCreator.Instance!.chunksText!.Text);
    }

    /// <summary>
    /// Sorted by X, the parts of a stroke to the right come in the order in which they were drawn.
    /// </summary>
    private static LinePart[] Shown(LineCreator tablet) =>
        [.. tablet.canvas!.AllBelow<LinePart>().OrderBy(static part => part.currentPos.X)];

    private static void Draw(FlowRun run, LineCreator tablet, float length, float pace = 10)
    {
        run.Run.Pointer.Down(100, 900);
        // This step lets the pointer's position take effect before the tablet is told of the
        // press, so the stroke begins at the right place.
        run.Run.Step();
        tablet.PointerDown();
        for (var x = 0f; x <= length; x += pace)
        {
            run.Run.Pointer.Move(100 + x, 900);
            run.Run.Step();
        }
    }

    private static FlowRun Start()
    {
        // The flag is static and could still be set by an earlier test, which would bring a stored
        // ramp into this one.
        LineCreator.RevertLastLinesAndCreateIt = false;
        return new FlowRun(MultiProjectTypeEnum.Abrelo, s =>
        {
            var canvas = s.Element("Canvas").Add<Canvas>();
            var pad = s.Element("Pad", canvas.Object);
            pad.Rect.SizeDelta = new Vector2(1000, 1000);
            var part = s.Element("Part", pad);
            // With its pivot at the bottom centre, a part turns and grows from its start. The End
            // element is anchored to its top and so stays at the other end.
            part.Rect.Pivot = new Vector2(0.5f, 0);
            part.Rect.AnchorMin = part.Rect.AnchorMax = new Vector2(0.5f, 0);
            part.Rect.SizeDelta = new Vector2(10, 20);
            var end = s.Element("End", part);
            end.Rect.AnchorMin = end.Rect.AnchorMax = new Vector2(0.5f, 1);
            var tablet = s.Object("Tablet").Add<LineCreator>();
            tablet.canvas = canvas;
            tablet.linePart = part.Add<LinePart>();
            tablet.linePart.endPos = end.Rect;
            tablet.handPointer = s.Element("Hand", pad).Rect;
            tablet.handPointer.AnchoredPosition = new Vector2(-400, 0);
            tablet.chunksText = s.Element("Count", canvas.Object).Add<UiText>();

            s.Object("Jump").Add<JumpTrigger>();
            var ramp = s.Object("Ramp").Add<DrawedRampController>();
            ramp.partsCount = 30;
            ramp.angleDiff = 90;
            var piece = ramp.Object;
            // Each piece is a child of the one before, so turning one carries all later ones
            // along. The ramp object itself is the first of the 30, so the loop starts at 1.
            for (var i = 1; i < ramp.partsCount; i++)
                piece = s.Object("Piece" + i, piece, new Vector3(0, 0, PieceLength));
        }).Start();
    }
}
