namespace Game;

/// <summary>Animates a button repeatedly with a curve, and can return it to its original pose.</summary>
public abstract class ButtonMotion : Component
{
    public float curveDuration = 1.5f;
    public float deltaStartTime;
    public bool useIndependentTime;
    public bool playOnce;

    private protected float startTime;
    private bool awaked;

    protected override void OnCreated() => SetUp();

    private void SetUp()
    {
        if (awaked)
            return;
        awaked = true;
        RememberRest();
    }

    public void Enable()
    {
        SetUp();
        startTime = 0;
        Enabled = true;
    }

    /// <summary>Stops the movement. The button stays in its current pose.</summary>
    public void Disable()
    {
        SetUp();
        startTime = 0;
        Enabled = false;
    }

    public void Reset()
    {
        Disable();
        ReturnToRest();
    }

    protected abstract void RememberRest();

    protected abstract void ReturnToRest();
}
