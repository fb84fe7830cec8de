namespace Game;

/// <summary>The steering wheel on the screen. It turns with the player's drag while the vehicle can be steered.</summary>
public sealed class SteeringWheel : Component
{
    public bool forceShow;
    public bool showOnJump;
    public bool hideOnHit;
    public bool dontDisableContent;
    public SceneObject? content;
    public Transform? rotTrans;

    /// <summary>Maximum rotation of the wheel to each side, in degrees.</summary>
    public float minMaxRot = 90;
    public bool useRotTrans2;
    public Transform? rotTrans2;

    /// <summary>Rotation of the wheel's second part, as a fraction of the first part's rotation.</summary>
    public float rotTrans2Multiplier;
    public AnimatedObject? hitLoopAnim;

    private RearWheelDrive? _vehicle;
    private GuiRectAnim[] _guiAnims = [];

    protected override void OnCreated()
    {
        _guiAnims = [.. AllBelow<GuiRectAnim>()];
        _guiAnims.HideImmediately();
    }

    protected override void OnFirstFrame()
    {
        var roster = NewCarCounterManager.Instance;
        Enabled = false;
        if (rotTrans == null || roster is null)
            return;
        if (GameManager.inGameplay)
            CarSelected(roster.SelectedCarSettings);
        else
            NewCarCounterManager.SelectedCarEvent += CarSelected;
    }

    protected override void OnDestroyed()
    {
        NewCarCounterManager.SelectedCarEvent -= CarSelected;
        Unbind();
        if (GameManager.Instance is { } game)
            game.OnGameplayStop -= Hide;
    }

    private void Unbind()
    {
        JumpTrigger.OnJumpEvent -= Show;
        if (GameManager.Instance is { } game)
            game.OnGameplayStart -= Show;
    }

    public void CarSelected(CarSettings? settings)
    {
        Unbind();
        _vehicle = NewCarCounterManager.Instance?.CarScript;
        if (!forceShow && (_vehicle == null || !_vehicle.CanUseRotateOnInput))
        {
            Disable();
            return;
        }
        if (showOnJump)
            JumpTrigger.OnJumpEvent += Show;
        if (GameManager.Instance is { } game)
        {
            if (!showOnJump)
                game.OnGameplayStart += Show;
            game.OnGameplayStop -= Hide;
            game.OnGameplayStop += Hide;
        }
        Enabled = true;
    }

    protected override void FrameStep()
    {
        if (_vehicle == null)
        {
            Hide();
            return;
        }
        var turn = 2 * minMaxRot * _vehicle.targetInputRotationNorm - minMaxRot;
        rotTrans.OrNone()?.LocalRotation = Maths.FromEuler(0, 0, turn);
        if (useRotTrans2 && rotTrans2 != null)
            rotTrans2.LocalRotation = Maths.FromEuler(0, 0, turn * rotTrans2Multiplier);
        if (_vehicle.useInputConstantForce || !_vehicle.afterFirstHit && !_vehicle.isOnWaterHit)
            return;
        if (hideOnHit)
            Hide();
        else
            Disable();
    }

    public void Show()
    {
        _guiAnims.Show();
    }

    public void Hide()
    {
        Enabled = false;
        _guiAnims.Hide();
    }

    public void Disable()
    {
        if (!dontDisableContent)
            content.OrNone()?.SetActive(false);
        hitLoopAnim.OrNone()?.Enable();
        Enabled = false;
    }
}
