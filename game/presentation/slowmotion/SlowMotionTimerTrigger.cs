namespace Game;

/// <summary>Almost stops time for a moment after the character has hit the level's target.</summary>
public sealed class SlowMotionTimerTrigger : Component
{
    /// <summary>Duration of the slow motion in seconds of real time, unless something else changes the time scale earlier.</summary>
    public float duration = 1;

    /// <summary>Time scale during the slow motion. 1 is normal.</summary>
    public float newTimeScale = 0.1f;

    private SceneTarget? _target;
    private bool _slowMotion;

    protected override void OnFirstFrame()
    {
        _target = Get<SceneTarget>();
        _target.OrNone()?.sceneWinEvent += St_sceneWinEvent;
    }

    protected override void OnDestroyed()
    {
        _target.OrNone()?.sceneWinEvent -= St_sceneWinEvent;
    }

    private void St_sceneWinEvent(SceneObject hero)
    {
        if (hero.Above<RagdollController>() is not null)
            EnableSlowMotion();
    }

    private void EnableSlowMotion()
    {
        CameraMove.Instance?.SetState(CameraMove.State.closeToTarget);
        StartRoutine(Hold());
    }

    private IEnumerator Hold()
    {
        Time.Scale = newTimeScale;
        _slowMotion = true;
        yield return Wait.Seconds(duration * newTimeScale);
        _slowMotion = false;
        Time.Scale = 1;
    }

    protected override void PhysicsStep()
    {
        if (_slowMotion)
            Time.Scale = newTimeScale;
    }
}
