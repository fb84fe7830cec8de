namespace Game;

public enum StateOfflineChecker
{
    neverOnline = 0,
    offline = 1,
    onlineIsNotReadyQuorvex = 2,
    onlineIsReadyQuorvex = 3,
}
