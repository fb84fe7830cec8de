namespace GameContent;

/// <summary>A number of a run that jumps when it changes.</summary>
internal abstract class BouncingCount : Component
{
    private const float Bounce = 0.45f;
    private const float Calm = 5;

    public UiText count = null!;

    private float _bounce;

    protected void Jump() => _bounce = Bounce;

    protected override void FrameStep()
    {
        _bounce *= MathF.Exp(-Calm * Time.RealDelta);
        count.Transform.LocalScale = new Vector3(1 + _bounce);
    }
}
