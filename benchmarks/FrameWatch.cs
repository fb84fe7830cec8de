using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using System.Runtime.InteropServices;

namespace Bench;

/// <summary>
/// Times frames of this thread and keeps the slowest, with what took it so long. Frames that load scenes count as loads; time in
/// which other programs had the processor does not count.
/// </summary>
internal sealed partial class FrameWatch
{
    private const int ThreadClock = 3;

    private double _begun;
    private bool _afterLoad;
    private double _load;
    private Moment _start;

    /// <summary>Milliseconds so far.</summary>
    private readonly record struct Moment(double Run, double Compiling, double Shaders, double Collecting, int Loads);

    public double SlowestTime { get; private set; }

    public string Slowest { get; private set; } = "";

    /// <summary>The longest load: the frame that builds a scene and the first one in it.</summary>
    public double Load { get; private set; }

    /// <summary>What was measured so far was no play.</summary>
    public void Forget()
    {
        SlowestTime = Load = 0;
        _begun = Time.RealNow;
    }

    public void Begin() => _start = Look();

    /// <summary>Answers milliseconds; none while a scene was loaded.</summary>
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
    /// For how long this thread has run. What the system writes into files about it is a few milliseconds old, which is longer
    /// than a frame.
    /// </summary>
    private static double Run() =>
        OperatingSystem.IsLinux() && ReadClock(ThreadClock, out var time) == 0
            ? time.Seconds * 1000.0 + time.Nanoseconds / 1e6
            : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out ClockTime time);

    private readonly record struct ClockTime(nint Seconds, nint Nanoseconds);
}
