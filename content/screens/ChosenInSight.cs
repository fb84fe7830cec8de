using UI.CarSelect;

namespace GameContent;

/// <summary>Shows the vehicle that the player drives when the list, which begins at its top, is first opened.</summary>
internal sealed class ChosenInSight : WithBoard
{
    private bool _isSeen;

    protected override void Tell(Board board)
    {
        if (board != Board.carSelect || _isSeen)
            return;
        _isSeen = true;
        // After the list has gone to its top.
        CallLater(Scroll, 0);
    }

    private static void Scroll()
    {
        CarSelectPanel.ShowSliderOnID = NewCarCounterManager.Instance!.SelectedCarID;
        CarSelectPanel.Instance!.TrySetSliderInitPos();
    }
}
