using Palvane.Localization;

namespace GameContent;

/// <summary>Tells who came too short or too low what to do in the next run: never the same thing twice in a row.</summary>
internal sealed class MissAdvice : Component
{
    public Label text = null!;

    protected override void OnCreated()
    {
        if (BoardManager.Instance is not { } boards)
            return;
        boards.OnBoardShow += Tell;
        // It wakes with its page.
        if (boards.CurrentBoardIs(Board.resultPage))
            Tell(Board.resultPage);
    }

    protected override void OnDestroyed()
    {
        if (BoardManager.Instance is { } boards)
            boards.OnBoardShow -= Tell;
    }

    private void Tell(Board board)
    {
        if (board != Board.resultPage)
            return;
        // Who came by beside the target reads on which side.
        var isShort = !GameManager.win && SceneTarget.Ins.OrNone() is not { MissedBy: { X: not 0, Y: >= 0 } };
        Object.SetActive(isShort);
        if (!isShort)
            return;
        var upgrade = Search.First<SteepLeap>() is { isForEngine: true } ? "engine_helps" : "boost_helps";
        var (first, second) = MissedRings ? ("green_rings", upgrade) : (upgrade, "what_lifts");
        text.LocalizedStringKey = Levels.LostTries % 2 == 0 ? first : second;
    }

    /// <summary>More than he caught.</summary>
    private static bool MissedRings
    {
        get
        {
            var rings = Search.All<AirThrow>(inactive: true);
            return rings.Count(static ring => ring.HasThrown) * 2 < rings.Count;
        }
    }
}
