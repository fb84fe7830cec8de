namespace Game;

/// <summary>
/// Slides one picture off a banner and another one onto it, with a pause after each change. The banner itself doesn't move.
/// </summary>
public sealed class StadionBannerSwapUV : Component
{
    public enum WrapMode { once = 0, loop = 1, pingpong = 2 }

    /// <summary>Position of the first image in the texture.</summary>
    public Vector2 uv0;

    /// <summary>Position of the second image in the texture.</summary>
    public Vector2 uv1;

    /// <summary>Speed at which the banner moves from one image to the other. At 1 it takes one second.</summary>
    public float animSpeed = 4;

    /// <summary>Length of the pause in seconds.</summary>
    public float pauseDuration;
    public WrapMode wrapMode;

    private Material? _myMat;
    private float _animCursor;
    private bool _updateAnim;
    private double _startPhaseTime;

    protected override void OnFirstFrame()
    {
        _myMat = Get<Renderer>()?.Material;
        _startPhaseTime = Time.Now;
        _updateAnim = true;
    }

    protected override void FrameStep()
    {
        if (!_updateAnim)
        {
            if (Time.Reached(Time.Now, _startPhaseTime + pauseDuration))
                NextPhase();
            return;
        }
        _animCursor += Time.Delta * animSpeed;
        _myMat.OrNone()?.MainTextureOffset = Maths.Lerp(uv0, uv1, _animCursor);
        if (_animCursor is >= 0 and <= 1)
            return;
        _animCursor = Maths.Clamp01(_animCursor);
        NextPhase();
    }

    private void NextPhase()
    {
        _startPhaseTime = Time.Now;
        _updateAnim = !_updateAnim;
        if (!_updateAnim)
            return;
        switch (wrapMode)
        {
            case WrapMode.pingpong:
                animSpeed = -animSpeed;
                break;
            case WrapMode.loop:
                _animCursor = 0;
                break;
            default:
                Enabled = false;
                break;
        }
    }
}
