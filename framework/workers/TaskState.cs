/*
 * Orders the states so that values above Running mean finished, which Task.IsFinished relies on.
 */
namespace Palvane.Worker;

public enum TaskState
{
    Idle = 0,
    Running = 1,
    Succeded = 2,
    Failed = 3,
    Aborted = 4,
}
