namespace Game;

/// <summary>An animation that starts once, when the boost has fallen to a given level.</summary>
public sealed class BoostBarAnimation
{
    private const float Tolerance = 0.0001f;

    /// <summary>Remaining fraction of the boost at which the animation starts.</summary>
    public float startOnBoostPercent;
    public AnimatedObject[] anims = [];
    public SceneObject[] enableWithAnim = [];
    public SceneObject[] disableWithAnim = [];

    private bool _wasStarted;

    public void Init()
    {
        foreach (var anim in anims)
            anim.OrNone()?.SetStartPosition();
        Switch(false);
    }

    public void CheckStartAnim(float boostPercent)
    {
        if (_wasStarted || boostPercent > startOnBoostPercent + Tolerance)
            return;
        _wasStarted = true;
        Switch(true);
        foreach (var anim in anims)
            anim.OrNone()?.Enable();
    }

    private void Switch(bool started)
    {
        foreach (var item in enableWithAnim)
            item.OrNone()?.SetActive(started);
        foreach (var item in disableWithAnim)
            item.OrNone()?.SetActive(!started);
    }
}
