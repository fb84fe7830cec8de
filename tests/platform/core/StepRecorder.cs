/*
 * Writes the name of each lifecycle call to one list, so that tests can compare the order of calls
 * across components. The two callbacks let a test act from inside creation or a frame, and they
 * run after the entry is written.
 */
namespace Platform.Tests.Core;

/// <summary>Records every lifecycle call that it receives.</summary>
public sealed class StepRecorder : Component
{
    /// <summary>
    /// Shared by all recorders and not emptied here, so entries remain until a caller clears them.
    /// </summary>
    public static readonly List<string> Seen = [];

    public string id = "";
    public Action<StepRecorder>? WhenCreated;
    public Action<StepRecorder>? InFrame;

    /// <summary>
    /// With the id "a" a frame is noted as "a.frame", and with an empty id as "frame".
    /// </summary>
    private void Note(string step) => Seen.Add(id.Length > 0 ? id + "." + step : step);

    protected override void OnCreated()
    {
        Note("created");
        WhenCreated?.Invoke(this);
    }

    protected override void OnEnabled() => Note("enabled");
    protected override void OnDisabled() => Note("disabled");
    protected override void OnDestroyed() => Note("destroyed");
    protected override void OnFirstFrame() => Note("first");
    protected override void PhysicsStep() => Note("physics");

    protected override void FrameStep()
    {
        Note("frame");
        InFrame?.Invoke(this);
    }

    protected override void LateStep() => Note("late");
    protected override void OnPause(bool paused) => Note("pause " + paused);
    protected override void OnFocus(bool focused) => Note("focus " + focused);
    protected override void ContactBegan(Contact contact) => Note("contact");
    private void Hear() => Note("heard");
    protected override void OnQuit() => Note("quit");
}
