using Game.Presentation.Characters;

namespace Game.Match;

/// <summary>A match as states, scorecard, HUDs and engine reach it, whatever its mode.</summary>
public interface IGamePlay
{
    GameMode pGameMode { get; }

    MatchDataBase pCurrMatchData { get; }

    CharacterLoader? pCharacterLoader { get; set; }

    ScoreCard pScoreCardData { get; }

    GameResult pResult { get; set; }

    GamePlayState pCurrGamePlayState { get; }

    bool pSuperOverFlag { get; set; }

    GameManager pGameManagerRef { get; }

    bool pGameOverFlag { get; }

    /// <summary>The coming ball is the last of its over.</summary>
    bool pIsLastBall { get; set; }

    bool pIsUserControlSetManually { get; set; }

    GameRuleStruct pCurrGameDecisionParameters { get; set; }

    BattingLineup pBattingLineup { get; }

    BowlingLineup pBowlingLineup { get; }

    TeamDataContainer pBattingTeam { get; }

    TeamDataContainer pBowlingTeam { get; }

    /// <summary>The field is set anew before every ball.</summary>
    bool pSetFieldFlag { get; }

    void ChangeState(GamePlayState aNextState);

    void StartBowling();

    void LoadNextBatsMan();

    void LoadNextBowler();

    void SetBowlingBattingParamForEachDelivery(bool setField);

    string GetDelivery();

    void Restart();

    void Revive();

    void CancelRevive();

    void SaveMatch();

    void DeleteSavedMatch();

    /// <summary>The batsmen have changed: dress their figures.</summary>
    void UpdateMyModel();

    string GetUniqueMatchID();
}
