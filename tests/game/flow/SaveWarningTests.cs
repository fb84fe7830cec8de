/*
 * Checks that a failed save brings up one warning popup, which does not return after it is
 * dismissed.
 */
namespace Game.Tests.Flow;

public class SaveWarningTests
{
    [Fact]
    public void Menu_warns_once_that_nothing_can_be_saved()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // Blocks writing of the new file, as a full disk would.
        Directory.CreateDirectory(Path.Combine(folder, "preferences.txt.new"));
        using (var run = new FlowRun(data: folder, main: AddPopup).Start())
        {
            Preferences.Set("coins", 12);
            Assert.True(run.Run.StepUntil(static () => QuestionPopup.IsShowed, 5));
            QuestionPopup.Instance!.ClickedOk();
            // Two seconds' worth of frames give a repeated warning time to show up.
            run.Run.Step(120);
            Assert.False(QuestionPopup.IsShowed);
        }
        // The folder is deleted after the using block, when the run that writes to it has been
        // disposed.
        Directory.Delete(folder, true);

        static void AddPopup(SceneBuilder s)
        {
            s.Object("Question").Add<QuestionPopup>();
            s.Object("SaveWarning").Add<SaveWarning>();
        }
    }
}
