namespace Game;

/// <summary>The tutorial for editions that need only the hand that asks the player to hold the screen.</summary>
public sealed class HoldTutorial : HandTutorial
{
    private const int Runs = 2;

    /// <summary>Always true. A vehicle that has crashed only rolls to a stop, so holding the screen has no effect.</summary>
    protected override bool EndsWithBoost => true;

    protected override void OnCreated()
    {
        HandTutorialInit();
        IsAnyTutorialEnabled = EndedRuns < Runs && HandTutorialEnable(disableOnFirstHit: EndedRuns > 0);
    }
}
