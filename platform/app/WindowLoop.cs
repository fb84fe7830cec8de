using System.Diagnostics;

namespace Stage;

/// <summary>Runs frames as they fall due and draws once for them. What is owed beyond a few frames is dropped: the game runs slower.</summary>
internal static class WindowLoop
{
    private const double FrameLength = 1 / 60.0;
    private const int MostFramesForOnePicture = 6;

    /// <summary>A picture that took this little more or less than a frame stands for exactly one: displays near 60 Hz never skip or double.</summary>
    private const double Tolerance = 0.002;

    public static void Run(GameWindow window)
    {
        var clock = Stopwatch.StartNew();
        double before = 0, owed = 0;
        bool? maySleep = null;
        while (!WindowInput.CloseAsked)
        {
            window.ReadEvents();
            foreach (var happened in window.Events)
                WindowInput.Take(happened);
            var now = clock.Elapsed.TotalSeconds;
            var passed = now - before;
            owed += Math.Abs(passed - FrameLength) < Tolerance ? FrameLength : passed;
            before = now;
            var due = (int)(owed / FrameLength + 1e-6);
            if (due == 0)
            {
                Thread.Sleep(Math.Max(0, (int)((FrameLength - owed) * 1000)));
                continue;
            }
            owed -= due * FrameLength;
            if (due > MostFramesForOnePicture)
            {
                Time.JumpReal((due - MostFramesForOnePicture) * FrameLength);
                due = MostFramesForOnePicture;
            }
            for (; due > 0; due--)
                GameRun.Turn(draw: due == 1);
            window.Present();
            if (maySleep == DeviceFacts.ScreenSleepAllowed)
                continue;
            maySleep = DeviceFacts.ScreenSleepAllowed;
            window.SetSleepAllowed(DeviceFacts.ScreenSleepAllowed);
        }
    }
}
