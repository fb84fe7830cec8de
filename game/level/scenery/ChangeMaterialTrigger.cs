/*
 * Swaps the renderer's shared material when a vehicle collider enters the trigger and restores the
 * first material when one leaves. The triggerEntered flag records which of the two is showing, so
 * further entries change nothing. With setExitAfterSceneWin, winning also restores the material
 * and turns the collider off.
 */
namespace Game;

/// <summary>A surface that changes its material while the vehicle is on it.</summary>
public sealed class ChangeMaterialTrigger : Component
{
    public Material? materialOnEnter;

    /// <summary>The renderer to change. If none is set, the object's own.</summary>
    public Renderer? rendererToApply;

    /// <summary>Keeps the changed material after the vehicle has left.</summary>
    public bool onlyEnable;

    public bool setExitAfterSceneWin;

    private Material? materialOnExit;
    private bool triggerEntered;
    private Collider? _collider;
    private SceneTarget? _target;

    protected override void OnFirstFrame()
    {
        if (rendererToApply == null)
            rendererToApply = Get<Renderer>();
        _collider = Get<Collider>();
        // Must be read before the first swap, because this is the material that leaving or winning
        // puts back.
        materialOnExit = rendererToApply.OrNone()?.SharedMaterial;
        if (!setExitAfterSceneWin)
            return;
        _target = SceneTarget.Ins ?? Search.First<SceneTarget>();
        _target.OrNone()?.sceneWinEvent += HandleWin;
    }

    protected override void OnDestroyed()
    {
        // Without setExitAfterSceneWin, _target stays null and there is nothing to unsubscribe.
        _target.OrNone()?.sceneWinEvent -= HandleWin;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (!triggerEntered && other.Above<RearWheelDrive>() is not null)
            Apply(materialOnEnter, true);
    }

    protected override void TriggerEnded(Collider other)
    {
        if (triggerEntered && !onlyEnable && other.Above<RearWheelDrive>() is not null)
            Apply(materialOnExit, false);
    }

    public void HandleWin(SceneObject winner)
    {
        // A win restores the material even when onlyEnable keeps it on exit.
        Apply(materialOnExit, false);
        _collider.OrNone()?.Enabled = false;
    }

    private void Apply(Material? material, bool entered)
    {
        triggerEntered = entered;
        rendererToApply.OrNone()?.SharedMaterial = material;
    }
}
