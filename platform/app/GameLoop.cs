namespace Stage;

/// <summary>
/// Runs one frame of 1/60 s. The game's rules depend on the order of the calls in it: input, physics, components, drawing.
/// </summary>
internal static class GameLoop
{
    internal static readonly MainThreadContext MainThread = new();

    /// <summary>Whether the current frame has reached its end, where routines that wait for the end of the frame continue.</summary>
    public static bool IsAtEnd { get; private set; }

    public static void Frame(bool draw)
    {
        Time.BeginFrame();
        IsAtEnd = false;
        SeenPoses.TakeBack();
        Subsystems.BeginFrame();

        var stepped = false;
        while (Time.StepIsDue)
        {
            if (!stepped)
                Subsystems.ReturnTruePoses();
            stepped = true;
            Time.BeginStep();
            Scheduler.RunPhysics();
            Subsystems.StepPhysics();
            Routines.AfterPhysicsStep();
            Time.EndStep();
        }
        Subsystems.WriteDrawnPoses();

        Scheduler.RunFrame();
        Subsystems.SendPointerEvents();

        MainThread.Run();
        Destruction.RunDelayed();
        DelayedCalls.Run();
        Routines.AtFrame();

        ClipPlayers.Advance();
        Subsystems.KeepBodiesFromParents();

        Scheduler.RunLate();

        Subsystems.PreparePicture();
        // Skips drawing a scene that is about to be replaced, so that the next scene loads sooner.
        if (draw && !Scenes.IsReplaceAsked)
            Subsystems.Draw();

        IsAtEnd = true;
        Routines.AtEndOfFrame();
        Destruction.RunSteps();
        // Forgets the poses that were set only for drawing this frame. Otherwise, they would keep unloaded objects in memory.
        if (Scenes.IsReplaceAsked)
            SeenPoses.TakeBack();
        Scenes.RunQueue();
        Preferences.StoreWhenDue();
        CalmPlay.GoOn();
        ContentStore.ReleaseWhenDue();
    }
}
