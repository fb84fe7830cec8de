namespace GameContent;

/// <summary>
/// Delays the lesson that teaches players to hold the finger down. It starts when the driver flies, because on the ramp the car
/// rolls on its own.
/// </summary>
internal sealed class DelayedHoldLesson : Component
{
    /// <summary>
    /// How far beyond the ramp's end the driver is when the lesson starts, in metres. The camera is behind the driver again by then, and
    /// the player sees where he flies.
    /// </summary>
    private const float LessonStart = 16;

    private HandTutorial? _lesson;

    protected override void OnFirstFrame()
    {
        _lesson = HandTutorial.IsHandTutorialEnabled ? Search.First<HandTutorial>() : null;
        Enabled = _lesson != null;
        _lesson.OrNone()?.Enabled = false;
    }

    protected override void FrameStep()
    {
        if (RagdollController.Ins is not { isAloft: true } || RearWheelDrive.WorldPos.Z < LessonStart)
            return;
        _lesson.OrNone()?.Enabled = true;
        Enabled = false;
    }
}
