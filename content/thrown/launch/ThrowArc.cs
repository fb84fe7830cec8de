namespace GameContent;

/// <summary>
/// Sets the speed and slope of a throw for the button that the player has chosen. With enough upgrades every choice reaches
/// the target.
/// </summary>
internal sealed class ThrowArc : Component
{
    /// <summary>
    /// Velocities of a throw without upgrades and with all of them, one pair for each button that is shown before the run.
    /// </summary>
    public (Vector3 Weakest, Vector3 Strongest)[] throws = [];

    protected override void OnCreated()
    {
        PreGameplayBoard.OnButtonDownEvent += Choose;
        Choose(0);
    }

    protected override void OnDestroyed() => PreGameplayBoard.OnButtonDownEvent -= Choose;

    private void Choose(int button)
    {
        var level = Get<LevelUpgrades>()!;
        (level.startVelocityMin, level.startVelocityMax) = throws[button];
    }
}
