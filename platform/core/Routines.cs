/*
 * Runs methods that pause between steps. Start runs a routine up to its first wait, and the three
 * passes AfterPhysicsStep, AtFrame and AtEndOfFrame then continue each routine whose wait is over
 * according to IsDue. Continue advances the body, Begin records what it waits for, and End closes
 * it. Ended routines stay in Active, counted by _done, until ForgetGone removes them, so that the
 * loops can use indexes while routines end.
 */
namespace Stage;

/// <summary>Continues the routines whose waiting time is over, in the order in which they were started.</summary>
internal static class Routines
{
    private static readonly List<Routine> Active = [];
    /// <summary>
    /// Number of the latest pass. Each routine notes the pass in which it was last continued, so
    /// that the same pass does not continue it again.
    /// </summary>
    private static int _phase;
    private static int _done;

    public static Routine? Start(Component owner, IEnumerator body, string? name)
    {
        // A destroyed owner equals null as well, so it is turned away before its object is read.
        if (owner == null || !owner.Owner.Active)
        {
            EngineLog.Warning($"A routine cannot start on the inactive object \"{owner?.Name}\".", owner);
            return null;
        }
        var routine = new Routine(owner, body, name) { Phase = _phase };
        owner.RoutineCount++;
        Active.Add(routine);
        // Runs the first part of the body right away, so the returned routine may already be done.
        Continue(routine);
        return routine;
    }

    public static void Stop(Routine routine)
    {
        if (routine.Done)
            return;
        // A routine can be stopped from within its own body. The body must not be disposed while
        // it is still running, so the mark is left for Continue, which calls End when the body
        // hands back control.
        routine.Stopped = true;
        if (!routine.InSegment)
            End(routine);
    }

    /// <summary>
    /// Compares with the body that was passed to Start. A nested body that the routine is currently
    /// running does not match.
    /// </summary>
    public static void Stop(Component owner, IEnumerator body)
    {
        for (var i = 0; i < Active.Count; i++)
            if (ReferenceEquals(Active[i].Root, body) && ReferenceEquals(Active[i].Owner, owner))
                Stop(Active[i]);
    }

    public static void Stop(Component owner, string name)
    {
        for (var i = 0; i < Active.Count; i++)
            if (Active[i].Name == name && ReferenceEquals(Active[i].Owner, owner))
                Stop(Active[i]);
    }

    public static void StopAll(Component owner)
    {
        if (owner.RoutineCount == 0)
            return;
        for (var i = 0; i < Active.Count; i++)
            if (ReferenceEquals(Active[i].Owner, owner))
                Stop(Active[i]);
    }

    public static void AfterPhysicsStep() => Resume(Wait.Kind.PhysicsStep);

    public static void AtFrame() => Resume(Wait.Kind.Game);

    public static void AtEndOfFrame() => Resume(Wait.Kind.EndOfFrame);

    private static void Resume(Wait.Kind phase)
    {
        _phase++;
        // Routines started during this pass are added behind this count and wait for a later pass.
        var count = Active.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = Active[i];
            if (!routine.Done && !routine.InSegment && routine.Phase != _phase && IsDue(routine, phase))
            {
                routine.Phase = _phase;
                Continue(routine);
            }
        }
        ForgetGone();
    }

    public static void ForgetGone()
    {
        if (_done == 0)
            return;
        Active.RemoveAll(static routine => routine.Done);
        _done = 0;
    }

    private static bool IsDue(Routine routine, Wait.Kind phase)
    {
        if (routine.Waiting is Wait wait)
        {
            switch (wait.For)
            {
                case Wait.Kind.PhysicsStep:
                    return phase == Wait.Kind.PhysicsStep && Time.StepCount > routine.PhysicsStep;
                case Wait.Kind.EndOfFrame:
                    // Allows the same frame, unlike the timed waits below: a wait that begins in
                    // frame 10 before its end is over at the end of frame 10. Begin raises the
                    // number when the end has already been reached.
                    return phase == Wait.Kind.EndOfFrame && Time.Frame >= routine.Frame;
            }
            if (phase != Wait.Kind.Game)
                return false;
            // Timed waits last at least until the next frame, even with a length of zero. A
            // condition has no such limit and is tested in each game pass.
            return wait.For switch
            {
                Wait.Kind.Game => Time.Frame > routine.Frame && Time.Reached(Time.Now, routine.Due),
                Wait.Kind.Real => Time.Frame > routine.Frame && Time.Reached(Time.RealNow, routine.Due),
                _ => Holds(routine, wait.Condition!),
            };
        }
        if (phase != Wait.Kind.Game)
            return false;
        // A routine that waits for another one also continues when that one was stopped or failed,
        // because End sets Done in each case. Null and unknown values simply wait for the next
        // frame.
        return routine.Waiting switch
        {
            Routine other => other.Done,
            SceneOperation operation => operation.Done,
            TemplateRequest template => template.Done,
            AssetBundleRequest bundle => bundle.Done,
            System.Threading.Tasks.Task task => task.IsCompleted,
            _ => Time.Frame > routine.Frame,
        };
    }

    private static bool Holds(Routine routine, Func<bool> condition)
    {
        try
        {
            return condition();
        }
        catch (Exception error)
        {
            EngineLog.Failure(routine.Owner, error);
            // A condition that throws ends its routine, otherwise it would fail and be logged
            // again in each frame.
            Stop(routine);
            return false;
        }
    }

    private static void Continue(Routine routine)
    {
        routine.InSegment = true;
        try
        {
            // Runs until a body returns something to wait for. When a nested body finishes, the
            // loop goes straight on with the body that started it, without losing a frame.
            while (!routine.Stopped && routine.Bodies.Count > 0)
            {
                var body = routine.Bodies.Peek();
                if (!body.MoveNext())
                {
                    routine.Bodies.Pop();
                    (body as IDisposable)?.Dispose();
                    continue;
                }
                if (body.Current is IEnumerator inner)
                {
                    routine.Bodies.Push(inner);
                    continue;
                }
                Begin(routine, body.Current);
                break;
            }
        }
        catch (Exception error)
        {
            EngineLog.Failure(routine.Owner, error);
            // An exception in a nested body ends the whole routine. The outer bodies do not get a
            // chance to catch it.
            routine.Stopped = true;
        }
        routine.InSegment = false;
        if (routine.Stopped || routine.Bodies.Count == 0)
            End(routine);
    }

    private static void Begin(Routine routine, object? wait)
    {
        routine.Waiting = wait;
        routine.Frame = Time.Frame;
        routine.PhysicsStep = Time.StepCount;
        if (wait is not Wait known)
            return;
        // The end of this frame is already being handled, so a wait that begins in frame 10 is due
        // in frame 11. Without this, a later pass in the same frame could continue the routine.
        if (known.For == Wait.Kind.EndOfFrame && GameLoop.IsAtEnd)
            routine.Frame++;
        if (known.For == Wait.Kind.Game)
            routine.Due = Time.Now + known.Length;
        else if (known.For == Wait.Kind.Real)
            routine.Due = Time.RealNow + known.Length;
    }

    private static void End(Routine routine)
    {
        if (routine.Done)
            return;
        // Set before the bodies are disposed, because their finally blocks may call Stop for this
        // routine, which then returns at once.
        routine.Done = true;
        routine.Owner.RoutineCount--;
        _done++;
        // Disposes the innermost body first, so finally blocks run from the inside out. A failure
        // in one is logged and does not keep the others from being disposed.
        while (routine.Bodies.TryPop(out var body))
        {
            try
            {
                (body as IDisposable)?.Dispose();
            }
            catch (Exception error)
            {
                EngineLog.Failure(routine.Owner, error);
            }
        }
    }

    public static void Reset()
    {
        Active.Clear();
        _done = 0;
    }
}
