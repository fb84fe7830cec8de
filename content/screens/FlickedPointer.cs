namespace GameContent;

/// <summary>Hangs over a wheel with pegs: each that passes pushes it aside, and it swings back.</summary>
internal sealed class FlickedPointer : Component
{
    private const float Farthest = 28;

    /// <summary>Degrees in a second.</summary>
    private const float Return = 190;

    public Transform wheel = null!;

    private int _field;
    private float _aside;

    protected override void FrameStep()
    {
        var field = PrizeWheel.OnTop(wheel);
        if (field == _field && _aside <= 0)
            return;
        _aside = field == _field ? Math.Max(0, _aside - Return * Time.Delta) : Farthest;
        _field = field;
        Transform.LocalEuler = new Vector3(0, 0, -_aside);
    }
}
