namespace Game;

/// <summary>The mini-game in which marks are rubbed off, group by group.</summary>
public sealed class DoctorMGRemoveMark : TouchGame
{
    private protected override void ShowWork()
    {
        if (lastTarget != null)
            ShowRing(CalculateProgress(lastTarget.neigborTargets));
    }
}
