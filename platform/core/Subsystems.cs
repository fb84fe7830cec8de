namespace Stage;

/// <summary>Calls the other parts of the platform layer, such as input, physics and sound, at fixed points of each frame.</summary>
internal static class Subsystems
{
    /// <summary>Called first in each frame. Reads the player's input.</summary>
    public static void BeginFrame() => PlayerInput.BeginFrame();

    /// <summary>
    /// Moves bodies back to their true positions after they were drawn at smoothed ones. Call this before the first physics step of a
    /// frame.
    /// </summary>
    public static void ReturnTruePoses()
    {
        PhysicsWorld.Poses.ReturnTrue();
        PhysicsWorld2D.Poses.ReturnTrue();
    }

    /// <summary>Runs one physics step of 0.02 s and sends its notifications.</summary>
    public static void StepPhysics()
    {
        PhysicsWorld.Step();
        PhysicsWorld2D.Step();
    }

    /// <summary>
    /// Moves bodies to the smoothed positions where they are drawn. Called once per frame, even if there was no physics step.
    /// </summary>
    public static void WriteDrawnPoses()
    {
        PhysicsWorld.Poses.WriteDrawn();
        PhysicsWorld2D.Poses.WriteDrawn();
    }

    /// <summary>If the parent of a moving body was moved in this frame, the body stays where it is. Called before cameras draw.</summary>
    public static void KeepBodiesFromParents()
    {
        PhysicsWorld.KeepFromParents();
        PhysicsWorld2D.KeepFromParents();
    }

    /// <summary>Tells interface elements and colliders what was pressed. Called after the method FrameStep of all components.</summary>
    public static void SendPointerEvents() => Pointers.Send();

    /// <summary>Updates layout, screen buttons, sound and particles. Also called in frames that are not drawn.</summary>
    public static void PreparePicture()
    {
        Layout.Run();
        LayoutDocument.ArrangeAll();
        Effects.Advance();
        ScreenButtons.RunPass();
        Sound.Frame();
    }

    /// <summary>Draws the scene and the user interface. Not called in frames that are not shown.</summary>
    public static void Draw() => GamePicture.Draw();

    /// <summary>Draws the interface into the window immediately, without running a frame of the game.</summary>
    public static void ShowAtOnce()
    {
        Layout.Run();
        GamePicture.ShowAtOnce();
    }

    /// <summary>
    /// Starts new physics simulations. Called when all scenes are replaced: the old objects are destroyed, the new ones not yet created.
    /// </summary>
    public static void AllScenesReplaced()
    {
        PhysicsWorld.StartAnew();
        PhysicsWorld2D.StartAnew();
        Notifications.ForgetGone();
        Notifications2D.ForgetGone();
        SceneRenderer.ForgetParts();
    }

    public static void LayerChanged(SceneObject target)
    {
        PhysicsWorld.LayerChanged(target);
        PhysicsWorld2D.LayerChanged(target);
    }

    /// <summary>
    /// Presses the middle of an interface element with a simulated finger. If a full-screen <see cref="Page"/> is open, pass the name of
    /// one of its buttons instead of a path.
    /// </summary>
    public static bool TryPress(GameRun run, string path)
    {
        if (Pages.Find(path) is { } button)
        {
            run.Pointer.Down(button.X, button.Y);
            return true;
        }
        if (Pages.HasFullPage || Elements.Find(path) is not { } element)
            return false;
        var middle = element.ToWorld(new Vector3(element.Area.Center, 0));
        run.Pointer.Down(middle.X, middle.Y);
        return true;
    }

    /// <summary>Presses a key by the name of its code, or by the character that it writes. False for an unknown key.</summary>
    public static bool TryPressKey(string name)
    {
        if (name.Length == 1)
            name = ((int)char.ToLowerInvariant(name[0])).ToString(System.Globalization.CultureInfo.InvariantCulture);
        if (!Enum.TryParse<KeyCode>(name, ignoreCase: true, out var key))
            return false;
        PlayerInput.Take(new InputEvent(InputKind.KeyDown, (int)key, default));
        PlayerInput.Take(new InputEvent(InputKind.KeyUp, (int)key, default));
        return true;
    }

    /// <summary>Ends the player's presses on objects that were destroyed. Called before their methods OnDisabled and OnDestroyed.</summary>
    public static void BeforeLastSteps() => Pointers.ReleaseDestroyed();

    /// <summary>Writes the finished image of the last frame to a PNG file.</summary>
    public static void SavePicture(string file) => GamePicture.Save(file);

    /// <summary>Runs the game in its window until the player closes it.</summary>
    public static void PlayInWindow(GameRun run) => GamePicture.Play();

    public static void Start(RunOptions options)
    {
        GamePicture.Start(options);
        Sound.Start(options);
    }

    /// <summary>Called when a <see cref="GameRun"/> ends. Resets all static state of the platform layer.</summary>
    public static void Reset()
    {
        Sound.Reset();
        SceneRenderer.Reset();
        Pages.Reset();
        Presence.Reset();
        WindowInput.Reset();
        ScreenButtons.Reset();
        Pointers.Reset();
        Layout.Reset();
        LayoutDocument.Shown.Clear();
        PlayerInput.Reset();
        Screen.Reset();
        GamePicture.Reset();
        PhysicsWorld.Reset();
        PhysicsWorld2D.Reset();
        ClipPlayers.Reset();
        Scheduler.Reset();
        Routines.Reset();
        DelayedCalls.Reset();
        Destruction.Reset();
        Rehearsal.Reset();
        Construction.Reset();
        SeenPoses.Reset();
        Search.Reset();
        Scenes.Reset();
        Lifecycle.Reset();
        Notices.Reset();
        Reminders.Reset();
        ContentStore.Reset();
        Time.Reset();
    }
}
