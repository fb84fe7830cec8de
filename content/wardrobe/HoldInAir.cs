namespace GameContent;

/// <summary>Puts the lesson to hold off until the driver flies: down the ramp his car rolls by itself.</summary>
internal sealed class HoldInAir : Component
{
    /// <summary>Metres from the ramp, where the eye is behind him again and he sees what he flies to.</summary>
    private const float From = 16;

    private HandTutorial? _lesson;

    protected override void OnFirstFrame()
    {
        _lesson = HandTutorial.IsHandTutorialEnabled ? Search.First<HandTutorial>() : null;
        Enabled = _lesson != null;
        _lesson.OrNone()?.Enabled = false;
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { isAloft: true } || RearWheelDrive.WorldPos.Z < From)
            return;
        _lesson.OrNone()?.Enabled = true;
        Enabled = false;
    }
}
