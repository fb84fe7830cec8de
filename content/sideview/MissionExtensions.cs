namespace GameContent;

/// <summary>Extension methods that tell how far the player has got in the missions.</summary>
internal static class MissionExtensions
{
    /// <summary>True until the player has won a mission. The screen shows only the essentials until then.</summary>
    public static bool IsFirst(this LiveOpsManager missions) => missions.missionIndex + missions.variantIndex == 0;
}
