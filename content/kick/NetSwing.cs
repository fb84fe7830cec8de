namespace GameContent;

/// <summary>A net swings back and forth when the ball is in it.</summary>
internal sealed class NetSwing : Component
{
    /// <summary>Of its depth.</summary>
    private const float Bulge = 0.34f;

    private const float Rate = 11;
    private const float Calming = 2.2f;

    private float _time = -1;

    public void Begin() => _time = 0;

    protected override void FrameStep()
    {
        if (_time < 0)
            return;
        _time += Time.Delta;
        Transform.LocalScale = new Vector3(1, 1, 1 + Bulge * MathF.Sin(_time * Rate) * MathF.Exp(-_time * Calming));
    }
}
