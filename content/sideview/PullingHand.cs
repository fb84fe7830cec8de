namespace GameContent;

/// <summary>Shows how a car is drawn back, until somebody does it.</summary>
internal sealed class PullingHand : Component
{
    private const float Period = 1.9f;

    /// <summary>Of the period, in which it draws; then it rests, and is gone for a moment.</summary>
    private const float Drawing = 0.55f;
    private const float Gone = 0.88f;

    private static readonly Vector3 Way = new(-7, -3.4f, 0);

    private SpriteRenderer _look = null!;
    private Vector3 _from;

    protected override void OnCreated() => (_look, _from) = (Get<SpriteRenderer>()!, Transform.LocalPosition);

    protected override void FrameStep()
    {
        var part = Time.Now / Period % 1;
        var drawn = Maths.Clamp01((float)part / Drawing);
        _look.Enabled = part < Gone && !PlayerInput.AnyHeld;
        Transform.LocalPosition = _from + Way * Maths.Soften(drawn);
    }
}
