namespace Game;

/// <summary>Offers the bonus level.</summary>
public class BonusLevelPopup : BehaviourSingleton<BonusLevelPopup>
{
    public bool CanShowPopup => false;
}
