namespace Palvane.Worker;

/// <summary>Work that a <see cref="Worker{T}"/> runs over any number of frames.</summary>
public abstract class Task
{
    public TaskState CurrentState { get; private set; }

    public bool IsFinished => CurrentState > TaskState.Running;

    public virtual void Execute() => CurrentState = TaskState.Running;

    public virtual void Abort() => CurrentState = TaskState.Aborted;

    public virtual bool IsValidTask() => true;

    /// <summary>Together with the earlier task this one has no effect.</summary>
    public abstract bool WouldCancel(Task task);

    public abstract bool IsTheSameAs(Task task);

    protected void Success() => CurrentState = TaskState.Succeded;

    protected void Fail() => CurrentState = TaskState.Failed;
}
