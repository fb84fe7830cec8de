namespace Palvane.Worker;

/// <summary>Work that a <see cref="Worker{T}"/> runs, possibly over several frames.</summary>
public abstract class Task
{
    public TaskState CurrentState { get; private set; }

    public bool IsFinished => CurrentState > TaskState.Running;

    public virtual void Execute() => CurrentState = TaskState.Running;

    public virtual void Abort() => CurrentState = TaskState.Aborted;

    public virtual bool IsValidTask() => true;

    /// <summary>Whether this task undoes the given earlier one, so that both can be dropped.</summary>
    public abstract bool WouldCancel(Task task);

    public abstract bool IsTheSameAs(Task task);

    protected void Success() => CurrentState = TaskState.Succeded;

    protected void Fail() => CurrentState = TaskState.Failed;
}
