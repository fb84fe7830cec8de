/*
 * Deforms a skinned mesh once through its blend shapes when a suitable collider enters the
 * trigger. OnFirstFrame tells the trigger from the solid collider and turns the solid one off.
 * TriggerBegan rates the vehicle by its upgrades, then SetBlend either dents the wall and makes it
 * solid or opens it completely.
 */
namespace Game;

/// <summary>A wall that a strong vehicle bursts open and a weak one only dents.</summary>
public sealed class OctagonBlendshapeHole : Component
{
    private const int Dent = 0;
    private const int Hole = 1;

    public AudioEntity? soundHitLowPower;
    public AudioEntity? soundHitHighPower;

    private SkinnedMeshRenderer? mySkinedMesh;
    private Collider? colider;
    private Collider? trigger;
    private bool lowPower;
    private bool onlyOnce;

    protected override void OnFirstFrame()
    {
        mySkinedMesh = Get<SkinnedMeshRenderer>();
        foreach (var part in All<Collider>())
        {
            if (part.IsTrigger)
                trigger = part;
            else
                colider = part;
        }
        colider.OrNone()?.Enabled = false;
    }

    protected override void TriggerBegan(Collider other)
    {
        if (onlyOnce)
            return;
        // Both upgrades must be at 0 to count as weak. Engine 1 with tires 0 opens the wall, and
        // so does a missing manager.
        if (CarParameterManager.Instance is { engineUpgradeIndexPerLevel: 0, tiresUpgradeIndexPerLevel: 0 })
            lowPower = true;
        if (other.IsCharacterOrSeat())
            SetBlend();
    }

    public void SetBlend()
    {
        onlyOnce = true;
        if (lowPower)
        {
            // The solid collider comes on only in this branch, so the dented wall blocks the way
            // while the open one does not.
            colider.OrNone()?.Enabled = true;
            SetWeight(Dent, Chance.Range(18f, 26f));
            soundHitLowPower?.Play(Object, -1, -1);
            return;
        }
        trigger.OrNone()?.Enabled = false;
        SetWeight(Dent, 100);
        SetWeight(Hole, 100);
        soundHitHighPower?.Play(Object, -1, -1);
    }

    private void SetWeight(int shape, float weight)
    {
        mySkinedMesh.OrNone()?.SetWeight(shape, weight);
    }
}
