namespace GameContent;

/// <summary>How steeply somebody is thrown depends on what strikes him: all ways lead to the target, if he is strong enough.</summary>
internal sealed class ThrowArc : Component
{
    /// <summary>Velocities without any upgrade and with all, for each button before the run.</summary>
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
