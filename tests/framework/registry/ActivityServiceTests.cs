/*
 * Checks that the activity service counts enters and exits, so that it ends with the last exit,
 * and that each call reports its result through its callback.
 */
using Palvane;

namespace Framework.Tests.Registry;

public sealed class ActivityServiceTests : IDisposable
{
    private readonly FrameworkRun _run = new();

    public void Dispose() => _run.Dispose();

    [Fact]
    public void Activity_lasts_until_every_enter_has_its_exit()
    {
        var activity = Core.Activity!;
        List<string> told = [];
        Action<bool> Tell(string name) => result => told.Add($"{name} {result}");
        // Emptied so that Lines[1] below counts from the first Enter.
        _run.Lines.Clear();

        activity.Enter(Tell("first"));
        activity.Enter(Tell("second"));
        activity.Exit(Tell("half"));
        Assert.True(activity.IsEntered);
        activity.Exit(Tell("whole"));
        Assert.False(activity.IsEntered);
        // One exit too many answers false and logs an error instead of throwing.
        activity.Exit(Tell("too many"));

        Assert.Equal(["first True", "second True", "half True", "whole True", "too many False"], told);
        Assert.Equal("Activity cannot show ActivityWindow. Reporting successful show anyways.", _run.Lines[1].Text);
        Assert.Equal(
            ["Trying to exit Activity when it was not entered.\n Semaphore exception: Value is 0 when trying to release"],
            _run.Errors
        );
    }
}
