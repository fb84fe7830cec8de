using System.Collections.Immutable;
using Palvane.Engine;

namespace Palvane.Utility;

/// <summary>Runs actions on the main thread.</summary>
public static class ThreadUtility
{
    private static int _mainThreadId;
    private static volatile bool _wasDispatched;
    private static volatile SynchronizationContext? _mainThread;
    private static ImmutableQueue<Action> _awaitingCallbacks = [];

    /// <summary>Whether the caller runs on the main thread. False on every thread until the first scene was loaded.</summary>
    public static bool IsMainThread => Environment.CurrentManagedThreadId == _mainThreadId;

    /// <summary>
    /// Whether a scene object runs the queued actions once per frame. If not, for example while the start waits for remote values, each new
    /// action is posted to the main thread's synchronization context.
    /// </summary>
    internal static bool HasHost { get; set; }

    public static void SetMainThreadId()
    {
        _mainThreadId = Environment.CurrentManagedThreadId;
        _mainThread = SynchronizationContext.Current;
        AskForRun();
    }

    /// <summary>Runs the callback on the main thread: at once if the caller runs there too, otherwise in the next frame.</summary>
    public static void ExecuteOnMainThread(Action? callback)
    {
        if (callback is null)
            return;
        if (!IsMainThread)
        {
            ImmutableInterlocked.Enqueue(ref _awaitingCallbacks, callback);
            AskForRun();
            return;
        }
        if (!_wasDispatched)
        {
            Log.Warning(
                "The main thread dispatcher method was never called. Make sure that the method ThreadUtility.InvokeAwaitingCallbacks is invoked, or that BehaviourHost service is installed for Engine."
            );
        }
        callback();
    }

    /// <summary>Runs the queued actions. Actions that are added meanwhile wait for the next call.</summary>
    public static void InvokeAwaitingCallbacks()
    {
        _wasDispatched = true;
        if (_awaitingCallbacks.IsEmpty)
            return;
        foreach (var callback in Interlocked.Exchange(ref _awaitingCallbacks, []))
            Guarded.Raise(callback);
    }

    /// <summary>Runs a method on a new thread. The callback runs on that thread too.</summary>
    public static Thread RunMethodInThread(Action? targetMethod, Action? callback = null) =>
        Start(targetMethod, callback, () => targetMethod!(), isTask: false);

    public static Thread RunMethodInThreadAsync(Func<Task>? targetMethod, Action? callback = null) =>
        Start(targetMethod, callback, () => targetMethod!().GetAwaiter().GetResult(), isTask: true);

    internal static void Reset()
    {
        _mainThreadId = 0;
        _mainThread = null;
        HasHost = false;
        _wasDispatched = false;
        _awaitingCallbacks = [];
    }

    private static void AskForRun()
    {
        if (!HasHost)
            _mainThread?.Post(static _ => InvokeAwaitingCallbacks(), null);
    }

    private static Thread Start(Delegate? targetMethod, Action? callback, Action run, bool isTask)
    {
        var name = targetMethod?.Method.Name;
        var thread = new Thread(() =>
        {
            if (name is null)
            {
                Log.Error("Target method passed to the thread is null");
                return;
            }
            Log.InfoFormat("[Thread / {0}] Started", name);
            Log.InfoFormat("[Thread / {0}] Result: {1}", name, Run(run, isTask));
            callback?.Invoke();
        })
        {
            IsBackground = true,
            Name = name,
        };
        thread.Start();
        return thread;
    }

    private static string Run(Action run, bool isTask)
    {
        try
        {
            run();
            return "Success";
        }
        catch (OperationCanceledException) when (isTask)
        {
            return "Async task cancelled.";
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception while executing thread:\n{0}", error);
            return "Unexpected error";
        }
    }
}
