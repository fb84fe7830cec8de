namespace Game;

/// <summary>Something that starts when the boost has sunk to a level. Once.</summary>
public sealed class BoostBarAnimation
{
    private const float Tolerance = 0.0001f;

    /// <summary>The share of the boost that is left then.</summary>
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
