namespace Stage;

public static class TaskExtensions
{
    /// <summary>For tasks that nobody awaits: a failure reaches the log.</summary>
    public static void LogFailure(this System.Threading.Tasks.Task task) =>
        task.ContinueWith(
            static done => EngineLog.Failure(null, done.Exception!.GetBaseException()),
            CancellationToken.None,
            TaskContinuationOptions.OnlyOnFaulted | TaskContinuationOptions.ExecuteSynchronously,
            TaskScheduler.Default);
}
