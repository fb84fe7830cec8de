namespace GameContent;

/// <summary>Goes up and down with what it follows, as one sees who sits on it.</summary>
internal abstract class LeaningView : OwnView
{
    /// <summary>How soon it leans as the way does.</summary>
    private const float Rate = 5;

    private float _slope;

    /// <summary>Upward, as a share of the way.</summary>
    protected virtual float SlopeOf(Transform followed) => followed.Forward.Y;

    protected Quaternion Lean => Quaternion.CreateFromAxisAngle(Vector3.UnitX, -_slope);

    protected override void FrameStep()
    {
        if (rig.target.OrNone() is { } followed)
            _slope = Maths.Lerp(_slope, MathF.Asin(Maths.Clamp(SlopeOf(followed), -1, 1)), Rate * Time.Delta);
    }
}
