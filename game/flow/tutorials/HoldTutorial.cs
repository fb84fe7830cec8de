namespace Game;

/// <summary>The hand alone, for games that teach the rest without holding anybody up.</summary>
public sealed class HoldTutorial : HandTutorial
{
    private const int Runs = 2;

    /// <summary>A wreck that rolls out has no use for a finger.</summary>
    protected override bool EndsWithBoost => true;

    protected override void OnCreated()
    {
        HandTutorialInit();
        IsAnyTutorialEnabled = EndedRuns < Runs && HandTutorialEnable(disableOnFirstHit: EndedRuns > 0);
    }
}
