namespace Game;

/// <summary>Animations that play when the air boost has run out.</summary>
public sealed class EndBoostAnims : Component
{
    public bool revertOnGameStop = true;
    public AnimatedObject[] anims = [];
    public SceneObject[] enableWithAnim = [];
    public SceneObject[] disableWithAnim = [];

    protected override void OnCreated()
    {
        foreach (var anim in anims)
            anim.OrNone()?.SetStartPosition();
        Switch(false);
        RearWheelDrive.OnBoostEndEvent += OnBoostEnd;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent += OnGameEnd;
    }

    protected override void OnDestroyed()
    {
        RearWheelDrive.OnBoostEndEvent -= OnBoostEnd;
        RearWheelDrive.AdditionalEvents.OnDoEndGameEvent -= OnGameEnd;
    }

    public void OnBoostEnd()
    {
        Switch(true);
        foreach (var anim in anims)
            anim.OrNone()?.Enable();
    }

    public void OnGameEnd()
    {
        if (!revertOnGameStop)
            return;
        foreach (var anim in anims)
        {
            if (anim == null)
                continue;
            anim.DisableLoop();
            anim.EnableRewers();
        }
    }

    private void Switch(bool ended)
    {
        foreach (var item in enableWithAnim)
            item.OrNone()?.SetActive(ended);
        foreach (var item in disableWithAnim)
            item.OrNone()?.SetActive(!ended);
    }
}
