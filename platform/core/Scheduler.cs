/*
 * Keeps running components in one list per overridden step method, plus a queue of those whose
 * first-frame methods have not run. Enter files a component by its type's override flags, and
 * Leave takes it out of the step lists. The physics, frame and late runs empty the queue before
 * they walk their own list.
 */
namespace Stage;

/// <summary>In each frame, calls methods such as FrameStep on all running components that override them.</summary>
internal static class Scheduler
{
    private static readonly StepList Physics = new(Steps.PhysicsStep, static c => c.CallPhysicsStep());
    private static readonly StepList Frame = new(Steps.FrameStep, static c => c.CallFrameStep());
    private static readonly StepList Late = new(Steps.LateStep, static c => c.CallLateStep());
    private static readonly StepList Passes = new(Steps.ScreenPass, static c => c.CallScreenPass());
    private static readonly List<Component> FirstFrames = [];
    private static readonly List<Component> Beginning = [];

    /// <summary>
    /// Counts the rounds in which components are called. Each component notes the number when it starts, and is only called in later
    /// rounds.
    /// </summary>
    public static int Stamp;

    public static void Enter(Component part)
    {
        // Set before the early return, so it is also current for components that override none of
        // these methods.
        part.RunningSince = Stamp;
        var steps = part.TypeInfo.Overridden;
        if (
            (
                steps
                & (Steps.PhysicsStep | Steps.FrameStep | Steps.LateStep | Steps.ScreenPass | Steps.OnFirstFrame | Steps.FirstFrameRoutine)
            ) == 0
        )
            return;
        if ((steps & Steps.PhysicsStep) != 0)
            Physics.Enter(part);
        if ((steps & Steps.FrameStep) != 0)
            Frame.Enter(part);
        if ((steps & Steps.LateStep) != 0)
            Late.Enter(part);
        if ((steps & Steps.ScreenPass) != 0)
            Passes.Enter(part);
        if (!part.Begun && (steps & (Steps.OnFirstFrame | Steps.FirstFrameRoutine)) != 0)
            FirstFrames.Add(part);
    }

    /// <summary>
    /// Leaves FirstFrames alone. A component that stops before its first frame stays queued, and
    /// Begin skips it.
    /// </summary>
    public static void Leave(Component part)
    {
        var steps = part.TypeInfo.Overridden;
        if ((steps & Steps.PhysicsStep) != 0)
            Physics.Leave(part);
        if ((steps & Steps.FrameStep) != 0)
            Frame.Leave(part);
        if ((steps & Steps.LateStep) != 0)
            Late.Leave(part);
        if ((steps & Steps.ScreenPass) != 0)
            Passes.Leave(part);
    }

    public static void RunPhysics()
    {
        RunFirstFrames();
        Physics.Run();
    }

    public static void RunFrame()
    {
        RunFirstFrames();
        Frame.Run();
    }

    public static void RunLate()
    {
        RunFirstFrames();
        Late.Run();
    }

    /// <summary>
    /// Does not empty the first-frame queue; newly queued components wait for the next physics,
    /// frame or late run.
    /// </summary>
    public static void RunScreenPasses() => Passes.Run();

    private static void RunFirstFrames()
    {
        // First-frame methods can start more components, which Enter adds to FirstFrames. Moving
        // the batch to Beginning keeps the loop's list unchanged. If A starts B, B begins in a
        // second pass, still before the steps, even if B's Serial is lower.
        while (FirstFrames.Count > 0)
        {
            Beginning.AddRange(FirstFrames);
            FirstFrames.Clear();
            Beginning.Sort(static (a, b) => a.Serial.CompareTo(b.Serial));
            foreach (var part in Beginning)
                Begin(part);
            Beginning.Clear();
        }
    }

    private static void Begin(Component part)
    {
        // A component skipped because it is not running keeps Begun false, so Enter queues it
        // again. One queued twice begins once.
        if (!part.Running || part.Begun)
            return;
        // Set before the calls, so a component that throws is not begun again.
        part.Begun = true;
        try
        {
            part.CallFirstFrame();
            if (part.CallFirstFrameRoutine() is { } routine)
                part.StartRoutine(routine);
        }
        catch (Exception error)
        {
            EngineLog.Failure(part, error);
        }
    }

    public static void ForgetGone()
    {
        Physics.Tidy();
        Frame.Tidy();
        Late.Tidy();
        Passes.Tidy();
    }

    /// <summary>
    /// Stamp keeps its value.
    /// </summary>
    public static void Reset()
    {
        Physics.Clear();
        Frame.Clear();
        Late.Clear();
        Passes.Clear();
        FirstFrames.Clear();
        Beginning.Clear();
    }
}
