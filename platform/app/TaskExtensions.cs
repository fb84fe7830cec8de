namespace Stage;

public static class TaskExtensions
{
    /// <summary>Writes a failure of the task to the log. For tasks that are not awaited.</summary>
    public static void LogFailure(this System.Threading.Tasks.Task task) =>
        task.ContinueWith(
            static done => EngineLog.Failure(null, done.Exception!.GetBaseException()),
            CancellationToken.None,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default);
}
