namespace GameContent;

/// <summary>Which missions of the level are won; the one that has just been, too.</summary>
internal sealed class MissionProgress : Component
{
    public LiveOpsManager missions = null!;
    public SceneObject[] won = [];

    protected override void FrameStep()
    {
        for (var i = 0; i < won.Length; i++)
            won[i].SetActive(i < missions.currentMissionIndex + (missions.win ? 1 : 0));
    }
}
