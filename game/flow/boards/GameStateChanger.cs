namespace Game;

/// <summary>Opens another screen of the game when a button is pressed.</summary>
public sealed class GameStateChanger : Component
{
    public Board boardToChange;
    public bool playSound = true;
    public ClipType soundClip = ClipType.buttonDown;

    public void ChangeState()
    {
        if (BoardManager.Instance is not { } boards || boards.CurrentBoardIs(boardToChange))
            return;
        if (playSound)
            SfxManager.Instance?.PlaySound(soundClip);
        boards.ShowBoard(boardToChange);
    }
}
