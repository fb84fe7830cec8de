namespace Game;

/// <summary>A short tutorial for editions in which the player only has to learn to hold the screen.</summary>
public sealed class HoldTutorial : HandTutorial
{
    private const int Runs = 2;

    /// <summary>Always true, because holding the screen has no effect without boost.</summary>
    protected override bool EndsWithBoost => true;

    protected override void OnCreated()
    {
        HandTutorialInit();
        IsAnyTutorialEnabled = EndedRuns < Runs && HandTutorialEnable(disableOnFirstHit: EndedRuns > 0);
    }
}
