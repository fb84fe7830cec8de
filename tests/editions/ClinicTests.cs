using Game;
using GameContent;
using Palvane.Engine;

namespace Editions.Tests;

/// <summary>
/// Plays the edition with the clinic. Scripts say what the player does. The game runs in the test's process and draws nothing.
/// </summary>
public sealed class ClinicTests
{
    private static readonly string Scripts = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../../../../tests/runs"));

    [Theory]
    [InlineData("clinic.txt", Clinic.Name, null, 6)]
    [InlineData("clinic-visit.txt", "Main", "Brisolt", 1)]
    public void Every_patient_of_the_script_is_cured(string file, string scene, string? edition, int patients)
    {
        var lines = new List<string>();
        RunScript? script = null;
        using (var run = FreshRun.Start(new RunOptions { Content = Product.Content(edition), Hooks = Product.Hooks(), Events = See }))
        {
            script = new RunScript(run, File.ReadAllText(Path.Combine(Scripts, file)), static _ => { });
            run.Load(scene);
            while (!script.Done && script.Failure is null)
            {
                script.Advance();
                run.Step();
            }
            Assert.Null(script.Failure);
            Assert.Empty(run.Failures);
        }
        Assert.Equal(patients, lines.Count(static line => line.Contains(" treatment.ended ") && line.Contains(" won=true")));

        void See(string line)
        {
            lines.Add(line);
            script?.See(line);
        }
    }
}
