/*
 * Each MoveNext compares the operation's progress with the last reported value, raises
 * ProgressChangedTo if it differs, and returns true until the operation is done. A null operation
 * is logged as an error and ends the wait at the first step.
 */
namespace Palvane.Engine;

/// <summary>Lets a coroutine wait until a scene is loaded or unloaded, and follow its progress.</summary>
public class AsyncOperationWait : IEnumerator
{
    private readonly SceneOperation? _asyncOperation;
    private float _lastCheckedProgress;

    public AsyncOperationWait(SceneOperation? asyncOperation)
    {
        _asyncOperation = asyncOperation;
        if (asyncOperation is null)
            Log.Error("AsyncOperation that is assigned in the constructor is null. This is not supported.");
    }

    public event Action<float>? ProgressChangedTo;

    public float Progress => _asyncOperation?.Progress ?? 0;

    object? IEnumerator.Current => null;

    public bool MoveNext()
    {
        if (_asyncOperation is null)
        {
            Log.Error("AsyncOperation has to be set in the constructor of the AsyncOperationWait.");
            return false;
        }
        // The comparison is approximate and starts from 0, so an operation that is still at 0
        // raises nothing.
        if (!Maths.NearlyEqual(Progress, _lastCheckedProgress))
        {
            _lastCheckedProgress = Progress;
            ProgressChangedTo?.Invoke(Progress);
        }
        return !_asyncOperation.Done;
    }

    void IEnumerator.Reset() => throw new NotSupportedException();
}
