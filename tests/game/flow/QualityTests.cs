/*
 * Checks how the game picks a quality level from device facts, how scene objects follow that
 * level, and how distant decoration is switched on. Device facts and stored preferences are put in
 * place before Start, because the manager settles the quality while the scene starts. Later
 * changes go through HqEnabled, which raises a static event and toggles the quality objects.
 */
namespace Game.Tests.Flow;

public class QualityTests
{
    /// <summary>
    /// At API 28, memory must exceed 3584 for high quality: 3585 passes and 3584 does not. API 27
    /// stays low even with 8000. A system text without a readable API number gives level -999 and
    /// high quality. Shadows step up between 4608 and 4609.
    /// </summary>
    [Theory]
    [InlineData("Android OS 9 / API-28 (PPR1)", 3585, 28, true, ShadowResolution.High)]
    [InlineData("Android OS 9 / API-28 (PPR1)", 3584, 28, false, null)]
    [InlineData("Android OS 8.1 / API-027 (O)", 8000, 27, false, null)]
    [InlineData("Linux 6.1", 4096, -999, true, ShadowResolution.High)]
    [InlineData("Linux 6.1", 4609, -999, true, ShadowResolution.VeryHigh)]
    [InlineData("Android / API-x", 4608, -999, true, ShadowResolution.High)]
    public void Device_chooses_the_quality_until_the_player_does(string system, int memory, int level, bool hq, ShadowResolution? shadows)
    {
        using var run = new FlowRun(main: static s => s.Object("Quality").Add<QualityManager>());
        QualityManager.ForgetDevice();
        DeviceFacts.OperatingSystem = system;
        DeviceFacts.MemoryMegabytes = memory;
        run.Start();
        Assert.Equal((level, hq), (QualityManager.AndroidLevelAPI, QualityManager.Instance!.HqEnabled));
        // The fallback of -1 would reveal that nothing was stored, so this also proves that the
        // automatic choice is written to the preferences.
        Assert.Equal((hq ? 1 : 0, hq ? 1 : 0), (Quality.Level, Preferences.Get("hqEnabled", -1)));
        if (shadows is not null)
            Assert.Equal(shadows, Quality.ShadowResolution);
    }

    [Fact]
    public void Quality_change_is_reported_once_and_survives_the_scene()
    {
        SceneObject onlyHigh = null!, onlyLow = null!, both = null!;
        using var run = new FlowRun(main: s =>
        {
            s.Object("Quality").Add<QualityManager>();
            onlyHigh = s.Object("High").Add<QualityObject>().Object;
            onlyLow = s.Object("Low");
            onlyLow.Add<QualityObject>().enableOnlyIfHQ = false;
            onlyLow.Get<QualityObject>()!.enableOnlyIfLQ = true;
            both = s.Object("Both");
            both.Add<QualityObject>().enableOnlyIfLQ = true;
        });
        Preferences.Set("hqEnabled", 1);
        run.Start();
        var told = new List<int>();
        QualityManager.QualityLevelChangeEvent += told.Add;
        // An object with both flags set is hidden at high quality and shown at low, so
        // enableOnlyIfLQ wins over enableOnlyIfHQ, which is on unless cleared.
        Assert.Equal((true, false, false), (onlyHigh.Active, onlyLow.Active, both.Active));
        QualityManager.Instance!.HqEnabled = false;
        // Repeating the same value must raise no event. The two zeros expected below come from the
        // first assignment and from the reload.
        QualityManager.Instance.HqEnabled = false;
        Assert.Equal((false, true, true), (onlyHigh.Active, onlyLow.Active, both.Active));
        FlowRun.Game.RestartLevel();
        run.Run.Step(3);
        // The event is static and would keep calling this list after the run. Removal works
        // because two delegates for the same method and list are equal.
        QualityManager.QualityLevelChangeEvent -= told.Add;
        // The objects of the new scene are told the quality level again.
        Assert.Equal([0, 0], told);
        Assert.Equal(0, Quality.Level);
    }

    [Fact]
    public void Decoration_appears_near_the_camera_s_target_and_stays()
    {
        Transform target = null!;
        SceneObject tree = null!;
        using var run = new FlowRun(main: s =>
        {
            // The controller stands at the origin, so its distance to the target is 400 at first
            // and 149 after the move. Going back to 400 must not hide the tree again.
            target = s.Object("Target", at: new Vector3(0, 0, -400)).Transform;
            var rig = s.Object("Rig").Add<CameraMove>();
            rig.target = target;
            s.Object("Camera", rig.Object).Add<Camera>();
            var far = s.Object("Far").Add<RenderDistanceController>();
            far.includeChilds = true;
            tree = s.Object("Tree", far.Object);
        }).Start();
        Assert.False(tree.Active);
        target.Position = new Vector3(0, 0, -149);
        run.Run.Step(70);
        Assert.True(tree.Active);
        target.Position = new Vector3(0, 0, -400);
        run.Run.Step(70);
        Assert.True(tree.Active);
    }
}
