namespace GameContent;

internal static class MissionExtensions
{
    /// <summary>Nothing was won yet: the screen shows only what is needed for that.</summary>
    public static bool IsFirst(this LiveOpsManager missions) => missions.missionIndex + missions.variantIndex == 0;
}
