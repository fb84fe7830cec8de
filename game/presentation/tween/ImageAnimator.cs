/*
 * Plays a list of sprites on the image of its own object. PlayAnimation resets the index, the
 * timer and the loop count, and FrameStep then adds up frame time and moves the index on, raising
 * the events when it returns to 0.
 */
namespace Game;

public sealed class ImageAnimator : Component
{
    public Sprite[] frameArray = [];

    /// <summary>How long each image is shown, in seconds.</summary>
    public float framerate = 0.1f;

    public bool loop;

    private Image? _image;
    private int _currentFrame;
    private float _timer;
    private int _loopCounter;
    private bool _isPlaying;

    public event EventHandler? OnAnimationLoopedFirstTime;

    public event EventHandler? OnAnimationLooped;

    protected override void OnCreated()
    {
        _image = Get<Image>();
        if (frameArray.Length > 0)
            PlayAnimation(frameArray, framerate);
    }

    public void PlayAnimation(Sprite[] frames, float frameInterval)
    {
        frameArray = frames;
        framerate = frameInterval;
        _currentFrame = 0;
        _timer = 0;
        _loopCounter = 0;
        // An empty list never plays, which keeps FrameStep from taking a remainder by zero.
        _isPlaying = frames.Length > 0;
        ShowFrame();
    }

    public void StopPlaying() => _isPlaying = false;

    protected override void FrameStep()
    {
        if (!_isPlaying)
            return;
        _timer += Time.Delta;
        if (_timer < framerate)
            return;
        // Keeps the surplus: with an interval of 0.1, a timer of 0.13 goes on from 0.03. A step
        // advances by one image at most.
        _timer -= framerate;
        _currentFrame = (_currentFrame + 1) % frameArray.Length;
        var looped = _currentFrame == 0;
        // Without loop the last image stays visible, as ShowFrame is skipped. The loop events are
        // raised in this case too.
        if (looped && !loop)
            StopPlaying();
        else
            ShowFrame();
        if (looped)
            RaiseLooped();
    }

    private void RaiseLooped()
    {
        if (_loopCounter++ == 0)
            OnAnimationLoopedFirstTime?.Invoke(this, EventArgs.Empty);
        OnAnimationLooped?.Invoke(this, EventArgs.Empty);
    }

    private void ShowFrame()
    {
        if (_image != null && frameArray.Length > 0)
            _image.Sprite = frameArray[_currentFrame];
    }
}
