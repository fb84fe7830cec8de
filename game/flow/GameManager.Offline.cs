namespace Game;

// Shows on the menu that there is no connection.
public sealed partial class GameManager
{
    private const double OfflineCheckInterval = 0.5;

    private StateOfflineChecker? _offlineCheckerState;

    private IEnumerator CheckOffline()
    {
        SetOfflineState(StateOfflineChecker.neverOnline);
        while (true)
        {
            SetOfflineState(NextOfflineState());
            yield return Wait.RealSeconds(OfflineCheckInterval);
            if (inGameplay)
                yield break;
        }
    }

    private StateOfflineChecker NextOfflineState()
    {
        var now = _offlineCheckerState ?? StateOfflineChecker.neverOnline;
        var wasOnline = now is StateOfflineChecker.onlineIsNotReadyQuorvex or StateOfflineChecker.onlineIsReadyQuorvex;
        if (!DeviceFacts.NetworkReachable)
            return wasOnline ? StateOfflineChecker.offline : now;
        if (now == StateOfflineChecker.onlineIsReadyQuorvex || QvPluginsBinding.IsReady)
            return StateOfflineChecker.onlineIsReadyQuorvex;
        return StateOfflineChecker.onlineIsNotReadyQuorvex;
    }

    private void SetOfflineState(StateOfflineChecker state)
    {
        if (_offlineCheckerState == state)
            return;
        _offlineCheckerState = state;
        var popup = QuestionPopup.Instance;
        if (state is StateOfflineChecker.neverOnline or StateOfflineChecker.offline)
        {
            if (!QuestionPopup.IsShowed)
                popup?.ShowPopup("Offline", "Internet Connection Required", "");
        }
        else if (QuestionPopup.IsShowed)
        {
            popup?.HidePopup();
            EventManager.LogCustomEvent("BACK_ONLINE_AFTER_OFFLINE_NOTICE");
        }
    }
}
