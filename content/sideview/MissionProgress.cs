namespace GameContent;

/// <summary>Shows which missions of the level are won, including the one that has just ended.</summary>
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
