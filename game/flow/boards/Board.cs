namespace Game;

/// <summary>The screens of the game. Their numbers are indices into the board manager's list.</summary>
public enum Board
{
    none = -1,
    playMenu = 0,
    gamePlay = 1,
    resultPage = 2,
    offlineEarnings = 3,
    levelSelect = 4,
    waitForPM = 5,
    rateMe = 6,
    carSelect = 7,
    languages = 8,
    liveOps_playMenu = 9,
    liveOps_resultPage = 10,
    coinsStore = 11,
    gamePlayLO = 12,
    settings = 13,
}
