namespace GameContent;

/// <summary>The view of a hero who waits at the edge of a high place: close to him, with the target in frame beside him.</summary>
internal sealed class WaitingHeroView : EditionView
{
    protected override Shot Seen => rig.Get<ChaseView>()!.shots.Waiting;

    /// <summary>Whether the hero still waits at the edge. The view ends when he jumps off.</summary>
    protected override bool IsNow =>
        (GameManager.inGameplay || !GameManager.wasInGameplay) && rig.Get<ChaseView>() is { IsBehind: false };

    protected override bool IsCut => true;
}
