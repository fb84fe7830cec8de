namespace Game;

/// <summary>Who sits on the current vehicle.</summary>
internal static class Rider
{
    public static Body? Body => NewCarCounterManager.Instance?.CarScript?.ragdollController.OrNone()?.ragdollMainRigid.OrNone();
}
