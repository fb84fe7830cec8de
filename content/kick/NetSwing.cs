namespace GameContent;

/// <summary>Makes the net swing back and forth when the ball is in it.</summary>
internal sealed class NetSwing : Component
{
    /// <summary>How far the net bulges, as a fraction of its depth.</summary>
    private const float BulgeShare = 0.34f;

    private const float SwingRate = 11;
    private const float Damping = 2.2f;

    private float _time = -1;

    public void Begin() => _time = 0;

    protected override void FrameStep()
    {
        if (_time < 0)
            return;
        _time += Time.Delta;
        Transform.LocalScale = new Vector3(1, 1, 1 + BulgeShare * MathF.Sin(_time * SwingRate) * MathF.Exp(-_time * Damping));
    }
}
