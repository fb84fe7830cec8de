using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// Measures how long the frames of this thread take, and keeps the slowest frame with its causes. Frames that load scenes are counted
/// separately, and time in which other programs had the processor is left out.
/// </summary>
internal sealed partial class FrameWatch
{
    private const int ThreadClock = 3;

    private double _begun;
    private bool _afterLoad;
    private double _load;
    private Moment _start;

    /// <summary>Totals at one moment, with times in milliseconds.</summary>
    private readonly record struct Moment(double Run, double Compiling, double Shaders, double Collecting, int Loads);

    public double SlowestTime { get; private set; }

    public string Slowest { get; private set; } = "";

    /// <summary>The longest load in milliseconds: the frame that builds a scene plus the first frame in it.</summary>
    public double Load { get; private set; }

    /// <summary>Discards all measurements so far.</summary>
    public void Forget()
    {
        SlowestTime = Load = 0;
        _begun = Time.RealNow;
    }

    public void Begin() => _start = Look();

    /// <returns>The frame's time in milliseconds, or null if it loaded a scene.</returns>
    public double? End()
    {
        var end = Look();
        var time = end.Run - _start.Run;
        var loads = end.Loads != _start.Loads;
        if (loads || _afterLoad)
        {
            _load = _afterLoad ? _load + time : time;
            _afterLoad = loads;
            Load = Math.Max(Load, _load);
            return null;
        }
        if (time > SlowestTime)
        {
            SlowestTime = time;
            Slowest = string.Create(
                CultureInfo.InvariantCulture,
                $"slowest_ms={time:0.0} at_s={Time.RealNow - _begun:0.0} compiling_ms={end.Compiling - _start.Compiling:0.0} shaders_ms={end.Shaders - _start.Shaders:0.0} collecting_ms={end.Collecting - _start.Collecting:0.0}"
            );
        }
        return time;
    }

    private Moment Look() => new(
        Run(),
        JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
        GpuProgram.CompileTime.TotalMilliseconds,
        GC.GetTotalPauseDuration().TotalMilliseconds,
        Scenes.LoadCount);

    /// <summary>
    /// Processor time of this thread in milliseconds. Does not use the values in /proc, because they can be several milliseconds old.
    /// </summary>
    private static double Run() =>
        OperatingSystem.IsLinux() && ReadClock(ThreadClock, out var time) == 0
            ? time.Seconds * 1000.0 + time.Nanoseconds / 1e6
            : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out ClockTime time);

    private readonly record struct ClockTime(nint Seconds, nint Nanoseconds);
}
