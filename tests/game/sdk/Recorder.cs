namespace Game.Tests.Sdk;

/// <summary>Replaces a class of the operating system or of another service, and records the calls to it.</summary>
internal sealed class Recorder(Func<string, object?[], object?>? answer = null) : NativeObject
{
    public List<string> Calls { get; } = [];

    public INativeListener? Listener { get; private set; }

    public static Recorder Register(string name, Func<string, object?[], object?>? answer = null)
    {
        var recorder = new Recorder(answer);
        NativeClasses.Register(name, recorder);
        return recorder;
    }

    protected override object? Answer(string method, object?[] arguments)
    {
        Listener = arguments.OfType<INativeListener>().FirstOrDefault() ?? Listener;
        if (method == "getInstance")
            return this;
        Calls.Add($"{method}({string.Join(", ", arguments.Where(static argument => argument is not INativeListener))})");
        return answer?.Invoke(method, arguments);
    }
}
