namespace GameContent;

/// <summary>In a player's first fight time all but stands while the opponent draws back, until he has found the button to block with.</summary>
internal sealed class FirstBlock : Component
{
    private const float Slow = 0.18f;

    private FighterController? _player;
    private bool _isSlow;

    protected override void OnFirstFrame() => Enabled = GameManager.Instance is { AttemptsEndCounter: 0 };

    protected override void FrameStep()
    {
        if (_player == null)
            _player = FighterController.FindPlayer();
        var hasLearned = _player.OrNone()?.IsBlocking() == true;
        Turn(GameManager.inGameplay && !hasLearned && DrawingBack.IsSeen(_player.OrNone()?.targetOpponent));
        if (hasLearned)
            Enabled = false;
    }

    protected override void OnDestroyed() => Turn(false);

    private void Turn(bool slow)
    {
        if (slow == _isSlow)
            return;
        _isSlow = slow;
        Time.Scale = slow ? Slow : 1;
    }
}
