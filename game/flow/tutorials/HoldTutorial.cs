namespace Game;

/// <summary>Only the hand, for games that explain everything else without a pause.</summary>
public sealed class HoldTutorial : HandTutorial
{
    private const int Runs = 2;

    /// <summary>Always true. After a crash the vehicle only rolls to a stop, so holding has no effect.</summary>
    protected override bool EndsWithBoost => true;

    protected override void OnCreated()
    {
        HandTutorialInit();
        IsAnyTutorialEnabled = EndedRuns < Runs && HandTutorialEnable(disableOnFirstHit: EndedRuns > 0);
    }
}
