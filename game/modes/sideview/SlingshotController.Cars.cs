using Utils.Localizations;

namespace Game;

// The part of the slingshot that supplies the next car, and ends the mission after the last one.
public sealed partial class SlingshotController
{
    private void HandleLevelLoaded(string levelName, bool success, SceneObject[]? rootObjects)
    {
        if (!GameManager.liveOps && !EditionSet.OnlyMissions.HasCurrent)
            return;
        ClearPercent();
        InitCar();
        Missions?.SetPointsGui(true);
    }

    private void InitCar()
    {
        if (debug)
            EngineLog.Warning($"SLINGSHOT InitCar ::: currentCarIndex = {currentCarIndex}");
        if (currentCarIndex >= cars.Length)
            return;
        currentCarOnSlingshot = cars[currentCarIndex];
        currentCarOnSlingshot.Transform.Parent!.Object.SetActive(true);
        if (CameraMove2D.Instance is { } camera)
            camera.targetRigid = currentCarOnSlingshot.carRigid;
        if (Missions is not { win: false } missions)
            return;
        missions.UpdateMissionsTxt();
        missions.SetShotGui(true);
        missions.SetNormalModeGui(true);
        missions.SetSkipGui(false);
    }

    /// <summary>Removes the thrown car and prepares the next one. After the last car, the mission ends.</summary>
    public void PrepareNextCar()
    {
        ClearPercent();
        if (debug)
            EngineLog.Warning("SLINGSHOT :::PPP::: PrepareNextCar");
        if (CameraMove2D.Instance is { } camera)
            camera.targetRigid = null;
        currentCarIndex++;
        if (currentCarIndex < cars.Length)
        {
            // Show the slingshot's button for the next shot. After a win the button stays hidden, because it would be visible behind the
            // result screen.
            if (Missions is not { win: true })
                startSlingshotButton.OrNone()?.EnableButton();
            InitCar();
            CameraMove2D.Instance?.SetState(CameraMove2D.State.slingshot);
        }
        else if (Missions is not { win: true })
        {
            StartRoutine(WaitAfterLastShoot());
        }
    }

    private IEnumerator WaitAfterLastShoot()
    {
        if (debug)
            EngineLog.Warning("SLINGSHOT WaitAfterLastShoot");
        if (!EditionSet.OnlyMissions.HasCurrent)
        {
            yield return Wait.RealSeconds(4);
            if (Missions is { win: true })
                yield break;
            ShowOutOfAmmo();
            yield return Wait.RealSeconds(1);
            Missions?.LiveOpsFailed();
            yield break;
        }
        yield return Wait.RealSeconds(2);
        // The last car may have rolled on and hit the last target in the meantime. The mission is then won, so don't end it as lost.
        if (Missions is { win: true })
            yield break;
        ShowOutOfAmmo();
        blockInput = true;
        GameManager.Instance?.EndGameplay(false);
        BoardManager.Instance?.ShowBoard(Board.liveOps_resultPage);
        yield return Wait.RealSeconds(1.3);
        Missions?.SetShotGui(false);
    }

    private static void ShowOutOfAmmo()
    {
        if (Missions is { } missions)
        {
            UiTexts.SetText(missions.missionTxt, LocalizeString.GetLocalize("out_of_ammo", "OUT OF AMMO"));
            missions.SetShotGui(true);
            missions.SetNormalModeGui(false);
            missions.SetSkipGui(false);
            missions.cameraScrollbar.OrNone()?.Object.SetActive(false);
        }
        Time.Scale = 0;
        GameManager.Instance?.PrepareRateMeOrInterstitial();
    }
}
