using System.Buffers.Text;
using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Microsoft.Win32.SafeHandles;

namespace Bench;

/// <summary>Times frames of this thread and keeps the slowest, with what took it so long. Frames that load scenes count as loads; time in which other programs had the processor does not count.</summary>
internal sealed class FrameWatch : IDisposable
{
    private const string Schedule = "/proc/thread-self/schedstat";

    private readonly SafeFileHandle? _schedule = File.Exists(Schedule) ? File.OpenHandle(Schedule) : null;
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
                $"slowest_ms={time:0.0} at_s={Time.RealNow - _begun:0.0} compiling_ms={end.Compiling - _start.Compiling:0.0} shaders_ms={end.Shaders - _start.Shaders:0.0} collecting_ms={end.Collecting - _start.Collecting:0.0}");
        }
        return time;
    }

    private Moment Look() => new(
        Run(),
        JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds,
        GpuProgram.CompileTime.TotalMilliseconds,
        GC.GetTotalPauseDuration().TotalMilliseconds,
        Scenes.LoadCount);

    /// <summary>The first number tells for how many nanoseconds the thread has run.</summary>
    private double Run()
    {
        Span<byte> text = stackalloc byte[80];
        return _schedule is not null && Utf8Parser.TryParse(text[..RandomAccess.Read(_schedule, text, 0)], out long time, out _)
            ? time / 1e6
            : Stopwatch.GetTimestamp() * 1000.0 / Stopwatch.Frequency;
    }

    public void Dispose() => _schedule?.Dispose();
}
