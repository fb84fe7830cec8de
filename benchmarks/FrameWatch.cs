using System.Diagnostics;
using System.Globalization;
using System.Runtime;

namespace Bench;

/// <summary>Times frames and keeps the slowest of a run, with what it waited for. Frames that load scenes do not count.</summary>
internal sealed class FrameWatch
{
    private double _slowest;
    private long _start;
    private double _compiling;
    private double _shaders;
    private double _collecting;
    private int _loads;
    private double _begun;

    public string Slowest { get; private set; } = "";

    public void Begin()
    {
        _slowest = 0;
        _begun = Time.RealNow;
        Note();
    }

    /// <summary>The next frame begins here. Answers milliseconds.</summary>
    public double End()
    {
        var time = Stopwatch.GetElapsedTime(_start).TotalMilliseconds;
        var (compiling, shaders, collecting, loads) = (_compiling, _shaders, _collecting, _loads);
        Note();
        if (loads == _loads && time > _slowest)
        {
            _slowest = time;
            Slowest = string.Create(
                CultureInfo.InvariantCulture,
                $"slowest_ms={time:0.0} at_s={Time.RealNow - _begun:0.0} compiling_ms={_compiling - compiling:0.0} shaders_ms={_shaders - shaders:0.0} collecting_ms={_collecting - collecting:0.0}");
        }
        return time;
    }

    private void Note()
    {
        _compiling = JitInfo.GetCompilationTime(currentThread: true).TotalMilliseconds;
        _shaders = GpuProgram.CompileTime.TotalMilliseconds;
        _collecting = GC.GetTotalPauseDuration().TotalMilliseconds;
        _loads = Scenes.LoadCount;
        _start = Stopwatch.GetTimestamp();
    }
}
