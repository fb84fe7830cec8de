namespace Palvane.CrossPromo;

/// <summary>The page on which the player browses the publisher's other games.</summary>
public class MoreGames : IAd
{
    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    public string Uid { get; } = Chance.NewGuid();

    public bool IsDestroyed { get; private set; }

    public void Show()
    {
        if (IsDestroyed)
            throw new InvalidOperationException("Ad is already destroyed, cannot reuse");
        MoreGamesController.Current?.ShowMoreGames();
    }

    public void Click() => Clicked?.Invoke();

    /// <summary>Does nothing: only the player can close the page.</summary>
    public void Hide()
    {
    }

    public void Destroy() => IsDestroyed = true;

    /// <summary>Does nothing, because views are counted for each game on the page, not for the page itself.</summary>
    public void Impress()
    {
    }

    internal void InvokeShown()
    {
        Log.InfoFormat("MoreGames invoking shown {0}", Uid);
        Shown?.Invoke();
    }

    internal void InvokeHidden()
    {
        Log.InfoFormat("MoreGames invoking hidden {0}", Uid);
        Hidden?.Invoke();
    }

    internal void InvokeShowFailed()
    {
        Log.InfoFormat("MoreGames invoking show failed {0}", Uid);
        ShowFailed?.Invoke();
    }
}
