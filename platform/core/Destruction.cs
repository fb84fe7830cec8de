/*
 * Takes destroyed objects out of the game in two stages. Now marks a component, or a scene object
 * with its whole tree, as gone, detaches it, and queues in Waiting the components whose OnCreated
 * was called. RunSteps later empties that queue and calls the OnDisabled methods that are still
 * owed, then OnDestroyed. Requests with a delay stay in Delayed until RunDelayed finds them due
 * and passes them to EngineObject.Destroy. Assets skip the queue and are released at once.
 */
namespace Stage;

/// <summary>
/// Destroys objects: they leave the game immediately, but their methods OnDisabled and OnDestroyed are called at the end of the frame.
/// </summary>
internal static class Destruction
{
    private readonly record struct Timed(EngineObject Target, double Due);

    private static readonly List<Component> Waiting = [];
    private static readonly List<Timed> Delayed = [];
    private static readonly List<SceneObject> MadeMeanwhile = [];

    public static bool Running { get; private set; }

    public static void Reset()
    {
        Waiting.Clear();
        Delayed.Clear();
        MadeMeanwhile.Clear();
        Running = false;
    }

    public static void Later(EngineObject target, double seconds) => Delayed.Add(new Timed(target, Time.Now + seconds));

    public static void RunDelayed()
    {
        for (var i = 0; i < Delayed.Count; i++)
        {
            var (target, due) = Delayed[i];
            if (!Time.Reached(Time.Now, due))
                continue;
            // The entry is removed before the call, and i steps back because the next entry moves
            // into its place. Destroy ignores a target that has been destroyed in the meantime.
            Delayed.RemoveAt(i--);
            EngineObject.Destroy(target);
        }
    }

    public static void Now(EngineObject target)
    {
        switch (target)
        {
            // Destroying a Transform destroys the scene object that owns it, with all its
            // descendants.
            case Transform transform:
                RemoveTree(transform.Owner);
                break;
            case SceneObject tree:
                RemoveTree(tree);
                break;
            case Component part:
                part.Owner.Remove(part);
                Remove(part);
                break;
            default:
                target.MarkGone();
                target.Released();
                break;
        }
    }

    private static void RemoveTree(SceneObject root)
    {
        var construction = root.UnderConstruction;
        root.Transform.LeaveParentList();
        if (root.Transform.ParentRef is null)
        {
            if (construction)
                Construction.RemoveRoot(root);
            else
                root.Home?.RemoveRoot(root);
        }
        // The whole tree is marked before the first component is taken out, so that code called
        // from Left or Removed already sees every object of the tree as gone.
        MarkTree(root);
        RemoveParts(root);
    }

    private static void MarkTree(SceneObject target)
    {
        target.MarkGone();
        target.Active = false;
        if (target.Placed)
            Search.Left(target);
        for (var i = 0; i < target.PartCount; i++)
            target.Parts[i].MarkGone();
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            MarkTree(children[i].Owner);
    }

    private static void RemoveParts(SceneObject target)
    {
        for (var i = 0; i < target.PartCount; i++)
            Remove(target.Parts[i]);
        var children = target.Transform.Kids;
        for (var i = 0; i < children.Count; i++)
            RemoveParts(children[i].Owner);
    }

    private static void Remove(Component part)
    {
        part.MarkGone();
        if (part.Owner.Placed)
            Search.Left(part);
        if (part.Running)
        {
            part.Running = false;
            // Only a component that was running owes a call of OnDisabled. CallDisabled checks and
            // clears this mark during RunSteps.
            part.OwesDisabled = true;
            Scheduler.Leave(part);
            part.Left();
        }
        part.Removed();
        if (part.RoutineCount > 0)
            Routines.StopAll(part);
        // A component whose OnCreated was never called, for example because its object was never
        // active, gets no OnDestroyed either.
        if (part.Created)
            Waiting.Add(part);
    }

    /// <summary>
    /// Notes an object that was created while others are being destroyed. The new object is destroyed too, unless it was made persistent.
    /// </summary>
    public static void Made(SceneObject root)
    {
        if (Running)
            MadeMeanwhile.Add(root);
    }

    public static void RunSteps()
    {
        // Running also turns away a nested call that comes from one of the methods called below.
        if (Waiting.Count == 0 || Running)
            return;
        Running = true;
        try
        {
            while (Waiting.Count > 0)
            {
                Subsystems.BeforeLastSteps();
                // Fixes the size of this round. Components destroyed by the methods called below
                // are added behind it: if 3 are waiting and 2 more join, RemoveRange drops the
                // first 3 and the loop handles the other 2 in its next round.
                var count = Waiting.Count;
                for (var i = 0; i < count; i++)
                    CallDisabled(Waiting[i]);
                // Starts only after all OnDisabled calls of this round, so no component of the
                // round gets OnDestroyed while another still owes OnDisabled.
                for (var i = 0; i < count; i++)
                    CallDestroyed(Waiting[i]);
                Waiting.RemoveRange(0, count);
                // Now puts the created components of these objects into Waiting, which keeps the
                // outer loop going until nothing is left. Objects that are already destroyed equal
                // null and are skipped.
                foreach (var made in MadeMeanwhile)
                    if (made != null && made.Scene != Scenes.Persistent)
                        Now(made);
                MadeMeanwhile.Clear();
            }
        }
        finally
        {
            Running = false;
        }
    }

    private static void CallDisabled(Component part)
    {
        if (!part.OwesDisabled)
            return;
        part.OwesDisabled = false;
        try
        {
            part.CallDisabled();
        }
        catch (Exception error)
        {
            EngineLog.Failure(part, error);
        }
    }

    private static void CallDestroyed(Component part)
    {
        try
        {
            part.CallDestroyed();
        }
        catch (Exception error)
        {
            EngineLog.Failure(part, error);
        }
    }
}
