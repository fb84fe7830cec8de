namespace Game;

/// <summary>Marks are rubbed off, group by group.</summary>
public sealed class DoctorMGRemoveMark : TouchGame
{
    private protected override void ShowWork()
    {
        if (lastTarget != null)
            ShowRing(CalculateProgress(lastTarget.neigborTargets));
    }
}
