/*
 * Checks that local reminders are scheduled once the game has registered for notifications, and
 * not before. The remote value for the registration mode is read during start, so the test waits
 * for the plugins first. It then asks IsReminded twice, before and after a gameplay reset, and the
 * "manual" mode changes its answer between the two.
 */
using Zentrik.HyperCasual;

namespace Game.Tests.Flow;

public class ReminderTests
{
    // Test data: how the game registers for notifications, and whether reminders are scheduled in the first scene and after the first run.
    [Theory]
    [InlineData("auto", true, true)]
    [InlineData("manual", false, true)]
    [InlineData("off", false, false)]
    public void Reminders_are_scheduled_only_after_registration(string mode, bool first, bool second)
    {
        LocalNotificationBinding.ForgetProcess();
        using var run = new FlowRun(
            remoteValues: $"{LocalNotificationBinding.REGISTER_PUSH_KEY} = {mode}",
            main: static s =>
            {
                s.Object("Reminders").Add<LocalNotificationBinding>();
                s.Object("Roster").Add<NewCarCounterManager>().carParameters = [new() { name = "a" }, new() { name = "b" }];
            }).Start();
        Assert.True(run.Run.StepUntil(static () => QvPluginsBinding.IsReady, 5));
        Assert.Equal(first, IsReminded());
        FlowRun.Game.ResetGameplay();
        run.Run.Step(5);
        Assert.Equal(second, IsReminded());
    }

    /// <summary>
    /// Makes a scheduling attempt of its own and reports whether anything came of it. The schedule
    /// is cleared before returning, so a later call can't count reminders left by an earlier one.
    /// </summary>
    private static bool IsReminded()
    {
        LocalNotificationBinding.ScheduleNotifications();
        var titles = LocalNotifications.Scheduled.Select(static message => message.Title).ToArray();
        if (titles.Length > 0)
        {
            // Compares the first two words of each title, which leaves the rest of the wording
            // free but fixes both the number and the order of the reminders.
            Assert.Equal(["FREE COINS", "NEW VEHICLE"], titles.Select(static title => string.Join(' ', title.Split(' ')[..2])));
            Assert.Equal(Clock.LocalNow.AddHours(24), LocalNotifications.Scheduled[0].FireTime);
        }
        LocalNotificationBinding.ClearNotifications();
        Assert.Empty(LocalNotifications.Scheduled);
        return titles.Length > 0;
    }
}
