namespace Game.Tests.Flow;

public class SaveWarningTests
{
    [Fact]
    public void The_menu_tells_once_that_nothing_is_saved()
    {
        var folder = Directory.CreateTempSubdirectory().FullName;
        // The new file can't be written, as on a full disk.
        Directory.CreateDirectory(Path.Combine(folder, "preferences.txt.new"));
        using (var run = new FlowRun(data: folder, main: AddPopup).Start())
        {
            Preferences.Set("coins", 12);
            Assert.True(run.Run.StepUntil(static () => QuestionPopup.IsShowed, 5));
            QuestionPopup.Instance!.ClickedOk();
            run.Run.Step(120);
            Assert.False(QuestionPopup.IsShowed);
        }
        Directory.Delete(folder, true);

        static void AddPopup(SceneBuilder s)
        {
            s.Object("Question").Add<QuestionPopup>();
            s.Object("SaveWarning").Add<SaveWarning>();
        }
    }
}
