using Palvane.CrossPromo;

namespace Game;

/// <summary>A button for the page of the publisher's other games.</summary>
public sealed class MoreGamesCrossPromo : CrossPromoWidget
{
    private const string EnableMoreGamesButtonKey = "more_games_button_enable";
    private const double SecondsAfterPage = 0.25;

    public Board[] boardsWithMoreGames = [];

    private readonly Action closed;
    private MoreGames? currentAd;
    private bool moreGamesIsOpened;

    public MoreGamesCrossPromo() => closed = () => moreGamesIsOpened = false;

    protected override AdUnit AdUnit => AdUnit.MoreGames;

    protected override Board[] Boards => boardsWithMoreGames;

    protected override bool IsAllowedRemotely => RemoteValue.GetParameter(EnableMoreGamesButtonKey, "", toUpper: true) is "TRUE" or "1";

    protected override bool IsBusy => currentAd is not null;

    /// <summary>Hides the button. A page that is already open stays open.</summary>
    public override void Hide()
    {
        moreGamesIsOpened = false;
        Forget();
        base.Hide();
    }

    public void ClickedOnMoreGames()
    {
        if (moreGamesIsOpened)
            return;
        Forget();
        currentAd = Service?.GetAd(AdUnit) as MoreGames;
        if (currentAd is null)
            return;
        moreGamesIsOpened = true;
        SfxManager.PlayClick();
        currentAd.Hidden += AdHiddenOrShowFailed;
        currentAd.ShowFailed += AdHiddenOrShowFailed;
        currentAd.Show();
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Forget();
    }

    protected override void ShowAdInternal(CrossPromoService service)
    {
        moreGamesIsOpened = false;
        contentAnim.OrNone()?.Show();
    }

    private void AdHiddenOrShowFailed()
    {
        StopListening();
        // Wait a moment, so that the tap that closed the page doesn't open it again.
        CallLater(closed, SecondsAfterPage);
    }

    private void Forget()
    {
        StopListening();
        currentAd = null;
    }

    private void StopListening()
    {
        if (currentAd is null)
            return;
        currentAd.Hidden -= AdHiddenOrShowFailed;
        currentAd.ShowFailed -= AdHiddenOrShowFailed;
    }
}
