using Game.Engine;
using Game.Match;
using Game.Presentation.Characters;
using static Game.Presentation.CutScenes.BindingDataHolder;
using static Game.Presentation.CutScenes.BindingDataHolder.BINDING_NAME;

namespace Game.Presentation.CutScenes;

/// <summary>Who in this match plays each role of a cut-scene.</summary>
internal sealed class Cast
{
    private readonly List<int> mAlreadyAssignFielderIndex = [];
    private readonly List<int> mAlreadyAssignFielderIndexForGo = [];

    public CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    public GamePlayBase? Match
    {
        get => field ?? Engine.CEI_GetGamePlayBase();
        set;
    }

    /// <summary>Only the captains and the umpires are dressed yet.</summary>
    public bool IsBeforeLoad { get; set; }

    public CharacterLoader? Figures => Match?.mCharacterLoader;

    /// <summary>Who has just hit a boundary or reached his fifty may be at the other end by now, and is still the one to be seen.</summary>
    public BatsMan? Striker => HaveCrossed ? Batsmen?._BatsManNonStrike : Batsmen?._BatsManOnStrike;

    /// <summary>With those that the star had made before his story began.</summary>
    public int StrikersRuns => (Striker?.mRun ?? 0) + ((Match?.pCurrMatchData as LegendaryModeMatchData)?._RavloStartScore ?? 0);

    private BatsMan? NonStriker => HaveCrossed ? Batsmen?._BatsManOnStrike : Batsmen?._BatsManNonStrike;

    private BattingLineup? Batsmen => Match?.mBattingLineup;

    private bool HaveCrossed => Batsmen is { mIsStrikerChanged: true } batsmen
        && (batsmen.mIs50Or100Status || Match?.mScoreCard.mCurrBallResultParameter is { _IsSix: true } or { _IsFour: true });

    /// <summary>A new scene begins: every fielder is free again.</summary>
    public void Dismiss()
    {
        mAlreadyAssignFielderIndex.Clear();
        mAlreadyAssignFielderIndexForGo.Clear();
    }

    /// <summary>Fielders' roles take the free men in turn, whatever their number.</summary>
    public SceneObject? Find(BINDING_NAME name)
    {
        if (Figures is not { } figures)
            return null;
        var taken = name >= eRavloGo ? mAlreadyAssignFielderIndexForGo : mAlreadyAssignFielderIndex;
        return PlainOf(name) switch
        {
            eCinemachineTrack => Engine.coreCameraScriptRef.mainCamera?.Object,
            eRavlo => Engine.mCoreBattingScript.battingTeam.Count > 0 ? Engine.mCoreBattingScript.GetStrikerBatsman() : null,
            eUmpire => figures.mUmpireGO,
            eLegUmpire => figures.mLegUmpireGO,
            eBall => Engine.ballPhysicsScriptRef.Object,
            eStumpsBatsmanEnd => Engine.wicketsObj._BatsmanEndWicket,
            eStumpsBowlerEnd => Engine.wicketsObj._BowlerEndWicket,
            eFielder1 when IsBeforeLoad => figures.mTossPlayerFirst,
            eFielder2 when IsBeforeLoad => figures.mTossPlayerSecond,
            _ when IsBeforeLoad => null,
            eStriker => figures.mList_BatsmanGO.ElementAtOrDefault(Striker?.modelIndex ?? -1),
            eNonStriker => figures.mList_BatsmanGO.ElementAtOrDefault(NonStriker?.modelIndex ?? -1),
            eWicketKeeper => figures.mList_FielderGO.ElementAtOrDefault(Engine.wicketKeeperId),
            eBowler => Engine.mCoreBowlingScript.bowlerObj ?? NextFree(figures, taken, except: -1),
            _ => NextFree(figures, taken, except: Engine.bowlerId),
        };
    }

    /// <summary>Of the bowler it is his arm that counts, of a batsman his bat.</summary>
    public bool IsLeftHanded(BINDING_NAME name) => PlainOf(name) switch
    {
        eBowler => Engine.bowlerLefty,
        eStriker => Striker?.mAssignedCricketer._BattingHand == Cricketer.HAND.LEFT,
        eNonStriker => NonStriker?.mAssignedCricketer._BattingHand == Cricketer.HAND.LEFT,
        _ => false,
    };

    private SceneObject? NextFree(CharacterLoader figures, List<int> taken, int except)
    {
        for (var index = 0; index < CharacterLoader.FieldingSide; index++)
        {
            if (index == Engine.wicketKeeperId || index == except || taken.Contains(index))
                continue;
            taken.Add(index);
            return figures.mList_FielderGO[index];
        }
        return null;
    }
}
