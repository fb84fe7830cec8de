namespace Palvane.Worker;

/// <summary>Runs tasks one at a time. Before running them, drops tasks that repeat or undo each other.</summary>
public class Worker<T> where T : Task
{
    private readonly Semaphore _semaphore = new();
    private readonly ManagedQueue<T> _tasks = new();
    private IEnumerator? _routineEnumerator;

    public LinkedList<T> Tasks => _tasks.List;

    public int LockDepth => _semaphore.Value;

    public bool IsLocked => _semaphore.IsLocked;

    public T? CurrentTask { get; private set; }

    /// <summary>
    /// Adds a task to the queue. Returns false if the task is already queued, or if an equal task is running and the queue is empty.
    /// </summary>
    public bool RegisterTask(T task)
    {
        if (CurrentTask is not null && _tasks.Count == 0 && CurrentTask.IsTheSameAs(task))
            return false;
        if (_tasks.Contains(task))
        {
            Log.Error("Task already registered!");
            return false;
        }
        _tasks.Enqueue(task);
        TryRun();
        return true;
    }

    public void RemoveTask(Predicate<T> predicate) => _tasks.RemoveAllMatching(predicate);

    public void ClearTasks() => _tasks.Clear();

    public void Lock() => _semaphore.Raise();

    public void Unlock()
    {
        var wasLocked = IsLocked;
        _semaphore.Release();
        if (wasLocked && !IsLocked)
            TryRun();
    }

    private void TryRun()
    {
        if (IsLocked || _routineEnumerator is not null)
            return;
        _routineEnumerator = Process();
        Core.BehaviourHost?.StartRoutine(_routineEnumerator);
    }

    private IEnumerator Process()
    {
        while (_tasks.Count > 0)
        {
            if (IsLocked)
            {
                yield return null;
                continue;
            }
            FoldRepetitions();
            DropCancelled();
            if (_tasks.Count == 0)
                break;
            CurrentTask = _tasks.Dequeue();
            if (CurrentTask.IsValidTask())
            {
                CurrentTask.Execute();
                while (!CurrentTask.IsFinished)
                    yield return null;
            }
            else
            {
                CurrentTask.Abort();
            }
            CurrentTask = null;
        }
        _routineEnumerator = null;
    }

    /// <summary>If a task repeats the last but one, removes the two tasks before it: of A, B, A, only the last A is kept.</summary>
    private void FoldRepetitions()
    {
        var node = Tasks.First;
        while (node?.Next?.Next is { } later)
        {
            if (!later.Value.IsTheSameAs(node.Value))
            {
                node = node.Next;
                continue;
            }
            Tasks.Remove(node.Next);
            Tasks.Remove(node);
            node = Tasks.First;
        }
    }

    private void DropCancelled()
    {
        var node = Tasks.First;
        while (node?.Next is { } next)
        {
            if (!next.Value.WouldCancel(node.Value))
            {
                node = next;
                continue;
            }
            Tasks.Remove(next);
            Tasks.Remove(node);
            node = Tasks.First;
        }
    }
}
