namespace GameContent;

/// <summary>Shows "saved" when the keeper has the ball.</summary>
internal sealed class SavedText : Component
{
    public UiText text = null!;

    public static void Put(SceneObject canvas)
    {
        var call = canvas.Add<SavedText>();
        call.text = ScreenLook.Text(canvas, "Saved", Place.Middle(0, 400, 900, 190), "saved", 150, outline: 18);
        call.text.Color = ScreenLook.Sun;
        call.text.Enabled = false;
    }

    public void Show() => text.Enabled = true;

    /// <summary>Hides the text when the result screen opens, because the result screen also says that the keeper saved the ball.</summary>
    protected override void FrameStep() => text.Enabled &= BoardManager.Instance!.CurrentBoardIs(Board.gamePlay);
}
