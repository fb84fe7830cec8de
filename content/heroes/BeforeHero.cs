namespace GameContent;

/// <summary>A hero who waits is seen from near, with what he will fly to beside him.</summary>
internal sealed class BeforeHero : OwnView
{
    protected override Shot Seen => rig.Get<ChaseView>()!.shots.Waiting;

    /// <summary>Until he has left what he stands on.</summary>
    protected override bool IsNow =>
        !GameManager.liveOps && (GameManager.inGameplay || !GameManager.wasInGameplay) && rig.Get<ChaseView>() is { IsBehind: false };

    protected override bool IsCut => true;
}
