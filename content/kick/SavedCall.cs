/*
 * Holds a "saved" text that Put adds hidden to a canvas, Show reveals, and FrameStep hides once
 * another board is current.
 */
namespace GameContent;

/// <summary>Says why there is no goal.</summary>
internal sealed class SavedCall : Component
{
    public UiText text = null!;

    public static void Put(SceneObject canvas)
    {
        var call = canvas.Add<SavedCall>();
        call.text = ScreenLook.Text(canvas, "Saved", Place.Middle(0, 400, 900, 190), "saved", 150, outline: 18);
        call.text.Color = ScreenLook.Sun;
        call.text.Enabled = false;
    }

    /// <summary>
    /// FrameStep can only clear this flag, so a hidden text needs another call.
    /// </summary>
    public void Show() => text.Enabled = true;

    /// <summary>The result has its own words.</summary>
    protected override void FrameStep() => text.Enabled &= BoardManager.Instance!.CurrentBoardIs(Board.gamePlay);
}
