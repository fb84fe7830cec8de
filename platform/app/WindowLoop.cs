using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Stage;

/// <summary>Runs the game in its window: again and again, it runs all frames that are due and then draws once.</summary>
internal static class WindowLoop
{
    /// <summary>The game catches up with the time since the splash screen appeared, but by no more than this many seconds.</summary>
    private const double MaxSecondsBehind = 1.25;

    /// <param name="shownAt">When the splash screen appeared. The game's time began then, not when its first scene was built.</param>
    public static void Run(GameWindow window, long? shownAt)
    {
        // Runs the frames that have become due since the splash screen appeared, without drawing them.
        for (
            var frames = 0;
            shownAt is { } shown && frames < Math.Min(Stopwatch.GetElapsedTime(shown).TotalSeconds, MaxSecondsBehind) * 60;
            frames++
        )
            GameRun.Turn(draw: false);
        DropPresses(window);
        var clock = Stopwatch.StartNew();
        var pace = new FramePace();
        bool? maySleep = null;
        var shownBefore = 0.0;
        var looked = 0.0;
        var endAsked = false;
        // If a terminal or the system stops the game, end it as if the window was closed, so that everything is saved.
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
        using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, End);
        while (!WindowInput.CloseAsked && !Volatile.Read(ref endAsked))
        {
            window.ReadEvents();
            foreach (var happened in window.Events)
                WindowInput.Take(happened);
            var due = pace.FramesDue(clock.Elapsed.TotalSeconds, out var dropped);
            if (due == 0)
            {
                Thread.Sleep(Math.Max(0, (int)(pace.Left * 1000)));
                continue;
            }
            Time.JumpReal(dropped);
            if (clock.Elapsed.TotalSeconds > looked + 1)
            {
                looked = clock.Elapsed.TotalSeconds;
                if (GameRun.TakeCall())
                    window.BringToFront();
            }
            var loads = Scenes.LoadCount;
            for (; due > 0; due--)
                GameRun.Turn(draw: due == 1);
            GamePicture.Present();
            Rehearsal.GoOn();
            var shown = clock.Elapsed.TotalSeconds;
            Time.PictureDelta = (float)(shown - shownBefore);
            shownBefore = shown;
            // No frames were shown while the scene was loading, so frame timing restarts with the new scene.
            if (Scenes.LoadCount != loads)
            {
                DropPresses(window);
                Time.JumpReal(pace.Pass(clock.Elapsed.TotalSeconds));
            }
            if (maySleep == DeviceFacts.ScreenSleepAllowed)
                continue;
            maySleep = DeviceFacts.ScreenSleepAllowed;
            window.SetSleepAllowed(DeviceFacts.ScreenSleepAllowed);
        }

        void End(PosixSignalContext signal)
        {
            signal.Cancel = true;
            Volatile.Write(ref endAsked, true);
        }
    }

    private static void DropPresses(GameWindow window)
    {
        window.ReadEvents();
        foreach (var happened in window.Events)
            WindowInput.TakeWithoutPresses(happened);
    }
}
